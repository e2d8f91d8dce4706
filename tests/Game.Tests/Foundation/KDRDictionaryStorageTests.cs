/*
 * Checks how KDRDictionaryStorage handles key prefixes, values of the wrong type and dates. Nested
 * objects write under prefixes that add up, and these must be undone even when an object throws
 * halfway. Nested takes its save and load as delegates, so a test can make either one fail at a
 * chosen point.
 */
namespace Game.Tests.Foundation;

public class KDRDictionaryStorageTests
{
    private sealed class Nested(Action<KDRIStorageWriter> save, Action<KDRIStorageReader> load) : KDRISaveable
    {
        public void SaveMyData(KDRIStorageWriter writer) => save(writer);
        public void LoadMyData(KDRIStorageReader reader) => load(reader);
    }

    [Fact]
    public void An_object_that_fails_leaves_the_keys_of_the_others_alone()
    {
        using var game = new HeadlessGame();
        var storage = new KDRDictionaryStorage();
        // If the prefix were wrong, the default 0 would fail this assert with another exception
        // type than the one expected below.
        var inner = new Nested(writer => writer.SetInt("Score", 1), reader => Assert.Equal(1, reader.GetInt("Score", 0)));
        var broken = new Nested(writer =>
        {
            // Under "Deal" this writes "Deal0.Score". The prefix added next is never removed here,
            // so the storage has to restore the state from before the call.
            writer.SaveMyDataWithPrefix(inner, "0.");
            ((KDRDictionaryStorage)writer).AddKeyPrefix("left behind");
            throw new InvalidOperationException();
        }, reader =>
        {
            reader.LoadMyDataWithPrefix(inner, "0.");
            throw new InvalidOperationException();
        });

        Assert.Throws<InvalidOperationException>(() => storage.SaveMyDataWithPrefix(broken, "Deal"));
        // The guarded calls catch and log the exception, the others let it through. That is why
        // two errors are counted at the end, not four.
        broken.SaveGuarded(storage);
        storage.SetInt("Last", 2);
        Assert.Throws<InvalidOperationException>(() => storage.LoadMyDataWithPrefix(broken, "Deal"));
        broken.LoadGuarded(storage);

        Assert.True(storage.HasKey("Deal0.Score") && storage.HasKey("0.Score") && storage.HasKey("Last"));
        Assert.Equal(2, game.Log.Errors.Count(text => text.Contains("MyDataFailed")));
    }

    [Fact]
    public void A_value_of_another_type_answers_the_default()
    {
        using var game = new HeadlessGame();
        var storage = new KDRDictionaryStorage();
        storage.SetLong("time", 5);
        // The stored long is not converted. The wrong read answers the default and logs one error,
        // and the value remains for the right read.
        Assert.Equal(7, storage.GetInt("time", 7));
        Assert.Equal(5, storage.GetLong("time", 7));
        Assert.Equal(["Exception while getting key=[time]"], game.Log.Errors);
    }

    [Fact]
    public void Dates_come_back_as_the_same_moment()
    {
        var storage = new KDRDictionaryStorage();
        foreach (DateTimeKind kind in Enum.GetValues<DateTimeKind>())
        {
            var date = new DateTime(2026, 3, 14, 15, 9, 26, kind);
            storage.SetDateTime("date", date);
            // Comparing two DateTime values ignores their kind, so it is checked separately.
            Assert.Equal((date, kind), (storage.GetDateTime("date", default), storage.GetDateTime("date", default).Kind));
        }
        storage.SetLong("date", DateTime.MaxValue.Ticks + 1);
        // One tick past the last possible date makes no DateTime, so the default is answered.
        Assert.Equal(DateTime.UnixEpoch, storage.GetDateTime("date", DateTime.UnixEpoch));

        Assert.Equal(DateTime.UnixEpoch, storage.GetDateTime("first start", DateTime.UnixEpoch));
        // The first lookup of a missing key also stores its default, so a later call with another
        // default gets the earlier date.
        Assert.Equal(DateTime.UnixEpoch, storage.GetDateTime("first start", DateTime.MaxValue));
    }
}
