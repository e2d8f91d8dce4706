using Content.Texts;

switch (args)
{
    case ["texts"]:
        return TextTool.Run();
    default:
        Console.Error.WriteLine("Say what to make: texts");
        return 1;
}
