/*
 * Turns a goal, such as a free table or a row of a menu, into clicks, escapes and waits, and reads
 * the state of the screen anew before it decides on the next step. GoToTable, AnswerPrompts and
 * ClickOnToolbar are loops run by Repeat, which throws a StuckException when the goal stays out of
 * reach. ClickOn answers prompts first, then searches the top view and returns false if the button
 * is missing or can't be reached.
 */
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;
using Engine.Widgets;
using Game.Screens;
using Game.UI;

namespace Play.Days;

// How the player finds his way: by clicks on what he sees, and by the back key.
public sealed partial class Player
{
    /// <summary>
    /// Start uses this limit as it is, Repeat three times as much.
    /// </summary>
    private const int MostSteps = 200;

    /// <summary>Behind it he could have his data deleted, which would end his year.</summary>
    private const string DataRightsRow = "UserData";

    private static KDRToolbarElements Toolbar => UI.toolBar.currentlyDisplayedElement;

    private static Node? TopView => UI.GetTopDisplayedView() as Node;

    private static bool IsPromptOpen => Prompts.IsPrompt(UI.GetTopDisplayedView());

    /// <summary>
    /// Having no view displayed isn't enough: the toolbar's buttons must be active too.
    /// </summary>
    private static bool IsTableFree => !UI.IsViewDisplayed() && UI.IsToolbarButtonsActive();

    /// <summary>Clicks whatever there is, on whatever screens that leads to.</summary>
    private void Wander()
    {
        if (Chance(0.5)) ClickOnToolbar(() => Toolbar.settingsButton);
        for (int clicks = random.Next(4, 20); clicks > 0; clicks--)
        {
            if (Chance(0.3)) Scroll();
            if (Chance(0.1)) Hurry();
            else ClickAnything();
            InterruptSometimes(0.01);
            // The sitting is gone after this, and another click would throw.
            if (EndsProgram(0.005, "on a screen")) return;
        }
    }

    /// <summary>Doesn't wait for anything to arrive or leave.</summary>
    private void Hurry()
    {
        for (int clicks = random.Next(2, 8); clicks > 0; clicks--)
        {
            // FindButtons is used because Look would wait for animations. The pattern skips an
            // empty list, on which Any would throw. Even with no wait afterwards, Send runs a
            // short frame.
            if (Chance(0.25)) Sitting.Escape(thenWait: 0);
            else if (Allowed(Sitting.FindButtons()) is [_, ..] buttons) Sitting.Click(Any(buttons), thenWait: Any([0, 0.05f, 0.15f]));
            Diary.Count("hasty clicks and keys");
        }
    }

    private void GoToTable() => Repeat("the table", () => IsTableFree, () =>
    {
        // With no view open and no replay running, only time can free the table. A prompt is
        // mostly clicked and seldom escaped, other screens the other way round; the mixture gets
        // him out where one of the two has no effect.
        if (!UI.IsViewDisplayed() && !Logic.IsGameBeingReplayed()) Sitting.Wait();
        else if (Chance(IsPromptOpen ? 0.2 : 0.8)) Sitting.Escape();
        else ClickAnything();
    });

    /// <summary>
    /// Both conditions are needed: while a view is still moving, a prompt may yet come to the top.
    /// </summary>
    private void AnswerPrompts() => Repeat("the end of the prompts", () => !IsPromptOpen && !UI.IsViewAnimating(), () =>
    {
        if (!IsPromptOpen) Sitting.Wait();
        else if (Chance(0.2)) Sitting.Escape();
        else ClickAnything();
    });

    private void ClickOnToolbar(Func<Element> button)
    {
        // The button is passed as a function because the displayed toolbar can change between
        // steps. It is asked for only when the table is free.
        Repeat("the toolbar", () => IsTableFree && Sitting.CanReach(button()), () =>
        {
            if (IsTableFree) Sitting.Escape(); // brings back a toolbar that was sent away
            else GoToTable();
        });
        Sitting.Click(button());
    }

    private void ChooseFromPlayMenu(PlayMenuButtons row)
    {
        if (TopView is not KDRPlayMenuController) ClickOnToolbar(() => Toolbar.playButton);
        ClickOn<KDRPlayMenuElements>(menu => menu.GetPlayMenuButton(row));
    }

    /// <summary>False when an answer to a prompt has led elsewhere, or the screen has no such button now.</summary>
    private bool ClickOn<TScreen>(Func<TScreen, Element?> find) where TScreen : class
    {
        AnswerPrompts();
        // Checked before Look, which could wait long on a wrong screen, and again after it,
        // because Look runs frames in which the view may change.
        if (TopView?.Find<TScreen>(withInactive: false) is null) return false;
        Sitting.Look();
        if (TopView?.Find<TScreen>(withInactive: false) is not { } screen || find(screen) is not { ActiveInTree: true } button) return false;
        // Turns the wheel one notch at a time, at most 20 times, until the button can be reached.
        // Y grows upwards, so a button above the middle of the list needs a positive notch.
        for (int turns = 0; turns < 20 && !Sitting.CanReach(button) && button.FindAbove<ScrollView>() is { } list; turns++)
            Scroll(list, button.ScreenBox.Centre.Y > list.ScreenBox.Centre.Y ? 1 : -1);
        if (!Sitting.CanReach(button)) return false;
        Sitting.Click(button);
        return true;
    }

    private void ClickAnything()
    {
        Element button = Any(Allowed(Sitting.Look()));
        Sitting.Click(button);
        if (button is InputField) Sitting.Send(new InputEvent(InputKind.Text) { Text = Any(["Ada", "Grace 7", "12", "?"]) });
    }

    /// <summary>
    /// A button outside any list row has a null ID here and is kept. ClickOn doesn't pass through
    /// this filter.
    /// </summary>
    private static List<Element> Allowed(List<Element> buttons) =>
        buttons.FindAll(button => button.FindAbove<KDRListViewEntryBase>()?.dataModel?.ID != DataRightsRow);

    private void Scroll()
    {
        // Draws from -12 to 5 notches, so he scrolls down about twice as often as up.
        if (TopView?.Find<ScrollView>(withInactive: false) is { } list) Scroll(list, random.Next(-12, 6));
    }

    private void Scroll(ScrollView list, int notches)
    {
        Sitting.Send(new(InputKind.PointerMove) { Position = list.ScreenBox.Centre }, new(InputKind.Wheel) { Position = new(0, notches) });
        Sitting.Wait(2 * Sitting.LongFrame);
    }

    /// <summary>
    /// The goal is tested before the first step, so nothing happens when it is already reached.
    /// After 601 steps in vain it throws; Do records that as a fault and quits the program.
    /// </summary>
    private static void Repeat(string goal, Func<bool> isReached, Action step)
    {
        for (int steps = 0; !isReached(); steps++)
        {
            if (steps > 3 * MostSteps) throw new StuckException($"No way leads to {goal}");
            step();
        }
    }
}
