using Content.Deals;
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
    case ["tutorial"]:
        TutorialDeal.Write();
        return 0;
    case ["numbers"]:
        NumberedDeals.Write();
        return 0;
    default:
        Console.Error.WriteLine("Say what to make: texts, sounds (and perhaps a folder for pictures of them), numbers, or tutorial");
        return 1;
}
