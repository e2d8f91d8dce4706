/*
 * Tests the shared event manager through the small daily events: its calendar checks, progress,
 * archive and saving. NextDay moves the game's clock and forces a check, so a call ends the
 * running event, if there is one, and starts that of the new day. Saved writes a manager into a
 * fresh store, which the tests read by key or load into a second manager.
 */
using Game.Events;

namespace Game.Tests.Events;

public sealed class EventFrameworkTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly DailyEvents events;

    public EventFrameworkTests() => events = game.Add(new DailyEvents());

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_calendar_is_checked_after_more_than_a_second_and_the_old_event_ends_first()
    {
        List<string> heard = [];
        events.onEventExpired += over => heard.Add($"ended {over.eventDefinitionId}, {events.eventArchiveCollection.GetEventArchives().Count} archived");
        events.onEventStarted += begun => heard.Add($"started {begun.eventDefinitionId}");
        events.onEventUpcoming += next => heard.Add($"queued {next.eventDefinitionId}");
        int day = KDRDateTime.Today.Day;

        // The second time value is what adds up: 0.5 + 0.5 is exactly one second and not yet
        // enough, so only the extra 0.01 sets off the first check.
        events.DoUpdate(new(0.2f, 0.5f));
        events.DoUpdate(new(0.2f, 0.5f));
        Assert.Empty(heard);
        events.DoUpdate(new(0.01f, 0.01f));
        NextDay();

        // The ended event is archived before its handlers are told, hence the count of 1. The ids
        // are added up from the day number, so the clock must start at least two days before the
        // end of a month.
        Assert.Equal([$"started {day}", $"queued {day + 1}", $"ended {day}, 1 archived", $"started {day + 1}", $"queued {day + 2}"], heard);
    }

    [Fact]
    public void Progress_stays_between_none_and_all_levels()
    {
        DailyEvents.Instance running = NextDay();
        running.SetEventProgress(-3);
        Assert.False(running.HasMadeProgressInEvent());
        // 14 plus one is 15 of 30 levels, a half. Values beyond the ends are clamped: -3 counts as
        // none, 35 as 30, from where an increment returns false.
        running.SetEventProgress(14);
        Assert.True(running.IncrementEventProgress());
        Assert.Equal(0.5f, running.GetEventProgressPercentage());
        running.SetEventProgress(DailyEvents.Levels + 5);
        Assert.False(running.IncrementEventProgress());
        Assert.Equal((DailyEvents.Levels, true), (running.GetEventProgress(), running.IsEventCompleted()));
    }

    [Fact]
    public void An_event_that_is_recorded_again_keeps_its_place_and_another_run_of_it_gets_a_new_one()
    {
        DailyEvents.Instance first = NextDay();
        NextDay();
        NextDay();
        KDRIEventArchiveCollection archives = events.eventArchiveCollection;
        first.SetEventProgress(DailyEvents.Levels);
        Record();
        Assert.Equal([true, false], archives.GetEventArchives().Select(archive => archive.eventCompleted));
        Assert.Equal(2, archives.GetEventArchivesForDate(first.endTime).Count);

        // A different start time makes it another run, so Record adds an entry instead of
        // replacing the earlier one.
        first.startTime = new(2023, 3, 15);
        Record();
        Assert.Single(archives.GetEventArchivesForYear(new(2023, 12, 31)));
        Assert.Equal(new DateTime(2023, 1, 1), archives.GetOldestViewableYear(KDRDateTime.Now));

        void Record()
        {
            var archive = new DailyEvents.Archive();
            archive.SetData(first);
            archives.AddOrUpdateEventArchive(archive);
        }
    }

    [Fact]
    public void Events_and_archives_come_back_from_the_save_under_their_keys()
    {
        NextDay().rewardsStatus.HasBadge = true;
        DailyEvents.Instance running = NextDay();
        running.SetEventProgress(7);
        events.HandleEventSelected(running);
        KDRDictionaryStorage save = Saved(events);

        var loaded = new DailyEvents();
        loaded.LoadMyData(save);

        Assert.Equal(7, save.GetInt("DailyActive_0EventProgress", 0));
        Assert.True(save.GetBool("DailyExpired_0Reward_Badge", false) && save.GetBool("DailyArchive_0Rewards_Badge", false));
        Assert.Equal(events.GetAllEvents().Select(Describe), loaded.GetAllEvents().Select(Describe));
        Assert.Equal([false, true], loaded.GetEventsRewardCollectionData().Select(entry => entry.rewardsStatus.IsRewardEarned()));

        // The two managers hold different objects, but tuples compare by value, and so does
        // Definition, a record.
        static object Describe(KDRIEventInstance one) =>
            (one.GetDefinition(), one.GetEventStartTime(), one.GetEventEndTime(), one.GetEventProgress(), one.HasEventBeenAttempted());
    }

    [Fact]
    public void An_event_whose_definition_is_gone_is_saved_as_it_was_and_has_no_tile()
    {
        NextDay().SetEventProgress(7);
        // An empty collection replaces the one from the constructor, so no saved id can be
        // resolved.
        var later = new DailyEvents { eventDefinitionCollection = new() };
        later.LoadMyData(Saved(events));

        KDRDictionaryStorage again = Saved(later);

        Assert.Equal(events.Running!.eventDefinitionId, again.GetInt("DailyActive_0EventDefinition", 0));
        Assert.Equal(7, again.GetInt("DailyActive_0EventProgress", 0));
        Assert.Equal((false, 0), (later.Running!.IsEventCompleted(), later.Running.GetEventProgressPercentage()));
        Assert.Empty(later.GetEventsRewardCollectionData());
    }

    private static KDRDictionaryStorage Saved(DailyEvents manager)
    {
        var save = new KDRDictionaryStorage();
        manager.SaveMyData(save);
        return save;
    }

    private DailyEvents.Instance NextDay()
    {
        game.Clock.Now = game.Clock.Now.AddDays(1).AddMinutes(1);
        // 2 seconds exceed the one-second interval, so this single update checks the calendar and
        // fills Running.
        events.DoUpdate(new(0.2f, 2));
        return events.Running!;
    }
}
