using Content.Sounds;
using Content.Texts;

switch (args)
{
    case ["texts"]:
        return TextTool.Run();
    case ["sounds"]:
        return SoundTool.Run(pictures: null);
    case ["sounds", var pictures]:
        return SoundTool.Run(pictures);
    default:
        Console.Error.WriteLine("Say what to make: texts, or sounds and perhaps a folder for pictures of them");
        return 1;
}
