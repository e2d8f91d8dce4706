/*
 * Starts, interrupts and ends the simulated program, which exists as a Sitting between Start and
 * Quit; the field is null while nothing runs. What must outlast a run, the time and the window
 * size, is kept in the computer and handed to the next Sitting. Waking, resizing and ending are
 * drawn from the seeded random numbers, so an added or reordered draw changes what follows for the
 * same seed.
 */
using Engine.Machine;
using Game.Screens;
using Game.Services;

namespace Play.Days;

// What happens to the program: starts, ends, sleep and new sizes of its window.
public sealed partial class Player
{
    public DateTimeOffset Now => sitting?.Program.Clock.Now ?? computer.Now;

    public void Quit()
    {
        if (sitting is null) return;
        // Now reads the running program's clock, so the time is saved before the sitting goes.
        computer.Now = Now;
        sitting.Dispose();
        sitting = null;
    }

    private void ComeBack(DateTimeOffset now)
    {
        // Quit writes the old time into the computer, so it has to come before the new time is
        // set.
        if (!KeepsRunning && Chance(0.6)) Quit();
        computer.Now = now;
        if (sitting is not null) SleepUntil(now);
    }

    private void SleepUntil(DateTimeOffset now)
    {
        bool isMinimised = Chance(0.5);
        Diary.Count(isMinimised ? "sleeps, minimised" : "sleeps");
        Diary.Note($"sleep until {now.LocalDateTime:s}");
        Sitting.Send(new InputEvent(isMinimised ? InputKind.Minimised : InputKind.FocusLost));
        Sitting.Program.Clock.Now = now;
        if (isMinimised) Sitting.Send(new InputEvent(InputKind.Restored));
        Sitting.Send(new InputEvent(InputKind.FocusGained));
        Sitting.Wait(Any([0.2f, 2]));
    }

    /// <summary>The computer doesn't care what the game is doing just then.</summary>
    private void InterruptSometimes(double chance)
    {
        if (Chance(chance)) Resize();
        if (Chance(chance / 2)) SleepUntil(Now.AddHours(Any([0.5, 9, 30])));
    }

    private void Start()
    {
        Diary.Did("starts");
        sitting = new(computer, drawsPictures: KeepsRunning, random.Next(), Diary, Ledger);
        for (int steps = 0; !Sitting.IsLoaded || KDRLoadingScreenController.instance is not null; steps++)
        {
            // Gives up after 201 rounds of at least 0.2 seconds of game time, about 40 seconds.
            if (steps > MostSteps) throw new StuckException("The boot screen doesn't go");
            Sitting.Wait();
            if (Sitting.Program.Stage.Root.Find<KDRUserDataRightsConsentHandler>() is not null) Sitting.Click(Any(Sitting.Look()));
        }
        Ledger.AuditAfterStart();
    }

    /// <summary>Now and then the program ends here: killed, or closed as it should be.</summary>
    private bool EndsProgram(double chance, string when)
    {
        if (KeepsRunning || !Chance(chance)) return false;
        bool isKilled = Chance(0.75);
        Diary.Did($"{(isKilled ? "killed" : "quit")} {when}");
        // Kill must precede Quit: once writes are dropped, Dispose leaves out the audit at
        // quitting. Callers find sitting null after a true result.
        if (isKilled) Sitting.Kill();
        Quit();
        return true;
    }

    private void Resize()
    {
        computer.Window = (random.Next(480, 1900), random.Next(480, 1200));
        Diary.Count("resizes");
        Diary.Note($"resize {computer.Window}");
        Sitting.Program.Window.Resize(computer.Window.Width, computer.Window.Height);
        Sitting.Wait(3 * Sitting.LongFrame);
    }
}
