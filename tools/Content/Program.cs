/*
 * Runs one content tool, chosen by the words on the command line, and returns its exit code. The
 * patterns match the number of words as well as the words themselves, so a missing or surplus word
 * leads to the help text and exit code 1. Tools that report failure return their own code; the
 * others yield 0 unless they throw. Some tools use relative paths such as content/ and docs/, so
 * the working directory must be the folder that holds these.
 */
using System.Globalization;
using Content.Animations;
using Content.Deals;
using Content.Goals;
using Content.Icons;
using Content.Levels;
using Content.Music;
using Content.Settings;
using Content.Sounds;
using Content.Texts;
using Game.Spider;

switch (args)
{
    case ["texts"]:
        return TextTool.Run();
    case ["settings"]:
        SettingsDocument.Write();
        return 0;
    case ["sounds"]:
        return SoundTool.Run(pictures: null);
    case ["sounds", var pictures]:
        return SoundTool.Run(pictures);
    case ["animations"]:
        AnimationTool.Run();
        return 0;
    case ["icons"]:
        IconTool.Run();
        return 0;
    case ["tutorial"]:
        TutorialDeal.Write();
        return 0;
    // The number is a total to reach, not how many to add. Text that is no whole number makes
    // int.Parse throw instead of showing the help.
    case ["winnable", "spider", var count]:
        WinnableDeals.Fill(SpiderRules.Spider, int.Parse(count, CultureInfo.InvariantCulture));
        return 0;
    case ["winnable", "spiderette", var count]:
        WinnableDeals.Fill(SpiderRules.Spiderette, int.Parse(count, CultureInfo.InvariantCulture));
        return 0;
    case ["rates"]:
        WinRates.Write();
        return 0;
    case ["journeys"]:
        return TravelLevels.Write();
    // Proves the lists on disk without choosing or writing any, whereas the word alone chooses new
    // ones and replaces the files if all are won.
    case ["journeys", "prove"]:
        return TravelLevels.ProveShipped();
    case ["music"]:
        MusicTool.Run();
        return 0;
    case ["holidays"]:
        return HolidayLevels.Write();
    case ["holidays", "prove"]:
        return HolidayLevels.ProveShipped();
    // Further words are joined without spaces, so "goals win two" looks for "wintwo"; with none
    // the part is empty.
    case ["goals", .. var part]:
        GoalTrials.Run(string.Concat(part));
        return 0;
    // Takes any number of weeks; with none, Run gets an empty array.
    case ["events", .. var weeks]:
        EventTrials.Run(weeks);
        return 0;
    case ["numbers"]:
        NumberedDeals.Write();
        return 0;
    // Reached with no words at all too. A new command needs a line in this text as well as a case
    // above.
    default:
        Console.Error.WriteLine("""
            Say what to make:
              texts
              settings                              docs/settings.md
              sounds [folder for pictures of them]
              winnable spider|spiderette <number>   more winnable deals, until there are so many for each number of suits
              rates                                 how often a simple player wins each winnable Spiderette deal
              numbers                               the numbered deals, out of the winnable ones
              goals [part of a name]                how many games each daily goal takes
              tutorial
              holidays [prove]                      the levels of the holidays; each is played in the real game
              journeys [prove]                      the same for the journeys
              events [week...]                      how a simulated player fares in whole events
              music                                 the tunes of the journeys
              icons                                 the program's icon, for Windows and macOS
              animations                            pictures, paths, models and effects of the winning animations
            """);
        return 1;
}
