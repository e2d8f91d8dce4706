/*
 * Checks how settings given to the game as a dictionary of names and texts come back from the ad
 * parameters, the remote config and the strings chosen by platform, and which errors are logged
 * when a value can't be used. Most tests start an OnlineGame with such a dictionary and read
 * through static access points, so the game must stay alive until the last read. Two tests run a
 * second game on the same file store, to see what one start leaves for the next. The crash data
 * test runs a HeadlessGame instead, with RecordingServices noting the calls it receives.
 */
using Game.Ads;
using Game.Tests.Spider;
using Values = System.Collections.Generic.Dictionary<string, string>;

namespace Game.Tests.Online;

public class SettingsFileTests
{
    private static KDRFirebaseRemoteConfig Remote => KDRFirebaseRemoteConfig.Current;

    [Fact]
    public void No_address_is_shipped_and_no_name_stands_twice()
    {
        using var game = new OnlineGame();
        var file = System.Text.Json.JsonElement.Parse(game.Files.ReadContent("settings.json"), SystemFacts.SettingsSyntax);
        // The groups are flattened into one list, so a name that stands in two different groups
        // counts as a duplicate too.
        var entries = file.EnumerateObject().SelectMany(group => group.Value.EnumerateObject()).ToList();

        Assert.Empty(entries.CountBy(entry => entry.Name).Where(name => name.Value > 1).Select(name => name.Key));
        Assert.DoesNotContain(entries, entry => entry.Value.ToString().Contains("://"));
    }

    [Fact]
    public void Late_values_are_defaults_until_their_callbacks_have_run_once()
    {
        using var game = new OnlineGame(new Values { ["SettingsDelaySeconds"] = "3", ["number"] = "5", ["remote"] = """{ "far": 6 }""" });
        var heard = new List<int>();
        void Listen() => heard.Add(KDRAdManager.GetAdParamInt("number", 1));
        KDRAdManager.RegisterOnAdParamsReadyCB(Listen);
        // Registering the same listener again must not make it run twice: the list below holds a
        // single 5.
        KDRAdManager.RegisterOnAdParamsReadyCB(Listen);
        Remote.SetOnRemoteConfigManagerValuesActivated(_ => heard.Add(Remote.GetRemoteConfigValueInt("far", 2)));
        Assert.Equal(1, KDRAdManager.GetAdParamInt("number", 1));

        game.Program.Play(3.1f);
        // The 5 comes from Listen. The 2 and the 6 come from the remote callback, which ran once
        // while "far" was still at its default and once more with the real value. Sorting keeps
        // the test independent of which callback runs first.
        Assert.Equal([2, 5, 6], heard.Order());
        // Once the values are there, a new registration is answered inside the call: the count
        // goes from 3 to 4 with no frame in between.
        KDRAdManager.RegisterOnAdParamsReadyCB(Listen);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_value_of_the_wrong_kind_is_told_once()
    {
        using var game = new OnlineGame(new Values { ["number"] = "many" });
        for (int i = 0; i < 2; i++) Assert.Equal((7, 8), (KDRAdManager.GetAdParamInt("number", 7), Remote.GetRemoteConfigValueInt("number", 8)));

        // Four reads may leave only two errors, one for each of the two sources asked and not one
        // for each read.
        Assert.Equal(2, game.Errors.Count());
        Assert.Contains("The setting \"number\" must be a whole number; its default is used", game.Errors);
    }

    /// <summary>
    /// The items are joined with a space, so "a b" stands for two of them. A bare array and one
    /// wrapped in "arraydata" read alike, and an object without that name is an empty list and no
    /// error. Text that isn't JSON, such as "a, b", also gives an empty list but costs one error.
    /// </summary>
    [Theory]
    [InlineData("""["a", "b"]""", "a b", 0)]
    [InlineData("""{"arraydata": ["a", "b"]}""", "a b", 0)]
    [InlineData("{}", "", 0)]
    [InlineData("", "", 0)]
    [InlineData("a, b", "", 1)]
    public void Lists_are_read_with_or_without_their_wrapper(string value, string items, int errors)
    {
        using var game = new OnlineGame(new Values { ["list"] = value });
        Assert.Equal((items, errors), (string.Join(' ', KDRAdManager.GetAdParamArray("list")), game.Errors.Count()));
    }

    /// <summary>
    /// In the first row the entry for platform 11 is taken although another follows it. In the
    /// second row no entry has 11, and the last one is taken. An array item that isn't an object
    /// gives an empty text, not an exception.
    /// </summary>
    [Theory]
    [InlineData("""[{"platform": 11, "productionValue": "own"}, {"platform": 8, "productionValue": "last"}]""", "own")]
    [InlineData("""[{"platform": 8, "productionValue": "first"}, {"platform": 8, "productionValue": "last"}]""", "last")]
    [InlineData("[5]", "")]
    public void An_address_is_chosen_by_platform(string value, string expected)
    {
        using var game = new OnlineGame(new Values { ["name"] = value });
        Assert.Equal(expected, new KDRPlatformStrings("name").platformValue);
    }

    /// <summary>
    /// In the first row "a" is passed over for its environments and "b" for its Android type. "c"
    /// sets no condition and comes before "d", so it is chosen. In the second row nothing fits, and
    /// the only entry is used all the same.
    /// </summary>
    [Theory]
    [InlineData("""[{"value": "a", "environmentType": "Dev, Test"}, {"value": "b", "platformTypeAndroid": 2}, {"value": "c"}, {"value": "d"}]""", "c")]
    [InlineData("""[{"value": "a", "environmentType": "Dev"}]""", "a")]
    public void A_key_is_chosen_by_edition_and_environment(string value, string expected)
    {
        using var game = new OnlineGame(new Values { ["name"] = value });
        Assert.Equal(expected, new KDRPlatformSchemeStrings("name").value);
    }

    /// <summary>
    /// The number is written as text in the first row and still read as 4. A file without "Params"
    /// and a missing file (null) each log one error, yet the ready callback has to run, or whoever
    /// waits for it would wait forever.
    /// </summary>
    [Theory]
    [InlineData("""{"Params": {"number": "4", "flag": true}}""", 4, 0)]
    [InlineData("""{"Other": {}}""", -1, 1)]
    [InlineData(null, -1, 1)]
    public void A_built_in_set_gets_ready_whatever_its_file_holds(string? file, int number, int errors)
    {
        using var game = new OnlineGame();
        if (file is not null) game.Files.AddContent("BuiltInAdparams/set.json", System.Text.Encoding.UTF8.GetBytes(file));
        KDRAdManager.instance!.UseAdParamsProvider(new KDRBuiltInAdParams("set", KDRAdManager.instance));
        // The set isn't ready as soon as its provider is taken, so the answer has to be awaited.
        Assert.False(KDRAdManager.adParamsReceived);

        int heard = game.Await<int>(answer => KDRAdManager.RegisterOnAdParamsReadyCB(() => answer(KDRAdManager.GetAdParamInt("number", -1))));
        // Only the row with 4 also holds the flag, so the comparison with 4 doubles as the flag's
        // expected value.
        Assert.Equal((number, number == 4, errors), (heard, KDRAdManager.GetAdParamBool("flag"), game.Errors.Count()));
    }

    [Fact]
    public void Remote_values_are_switched_off_from_the_next_start()
    {
        var files = PlayedGame.NewFiles();
        var settings = new Values { ["remote"] = """{ "far": 12 }""", ["firebaseRemoteConfig"] = "false" };
        // Both games get the same settings and files. The first still answers with the remote 12
        // although the switch is already off; the second finds the switch at its start and gives
        // the default 5.
        using (new OnlineGame(settings, files)) Assert.Equal(12, Remote.GetRemoteConfigValueIntClamped("far", 5, 0, 10));
        using (new OnlineGame(settings, files)) Assert.Equal(5, Remote.GetRemoteConfigValueInt("far", 5));
    }

    [Fact]
    public void The_saved_remote_values_answer_while_the_services_are_down_and_no_secret_is_among_them()
    {
        var files = PlayedGame.NewFiles();
        // This game runs only to leave its values in the files. The next one gets no settings and
        // its services fail, so the 12 can come from nowhere but those files.
        new OnlineGame(new Values { ["remote"] = """{ "far": 12 }""", ["PlayerIDSalt"] = "salt" }, files).Dispose();
        using var game = new OnlineGame(files: files, prepare: _ => KDRFirebaseHandler.Initialize(new RecordingServices("UnavailableOther")));

        Assert.Equal(12, Remote.GetRemoteConfigValueInt("far", 5));
        Assert.Contains("(far=12)", Remote.GetFirebaseRemoteConfigInfo());
        Assert.DoesNotContain("salt", Remote.GetFirebaseRemoteConfigInfo());
        Assert.Equal(["Could not resolve all Firebase dependencies: UnavailableOther"], game.Errors);
    }

    [Fact]
    public void Early_crash_data_waits_for_the_services()
    {
        using var program = new HeadlessGame();
        program.Add(new KDRThreadManager());
        var services = new RecordingServices(failure: null);
        // Everything up to Initialize is reported before any services exist and has to be kept
        // until they answer.
        KDRFirebaseCrashlyticsHandler.SetCustomKey("key", "old");
        KDRFirebaseCrashlyticsHandler.LogException(new InvalidOperationException("error"));
        KDRFirebaseCrashlyticsHandler.Log("line");
        KDRFirebaseCrashlyticsHandler.SetCustomKey("key", "new");

        KDRFirebaseHandler.Initialize(services);
        program.RunFrame();
        KDRFirebaseCrashlyticsHandler.Log("later");

        // Kept data isn't replayed in the order of the calls: collection is switched on first,
        // then come the log line, the exception and the keys. Of the two values for "key" only the
        // newer one arrives. "later" goes through at once, without another frame.
        Assert.Equal(["on", "line", "error", "key=new", "later"], services.Calls);
    }

    /// <summary>
    /// Acts as the services and as their crash reporter, with one list for both, so that the order
    /// between switching on and reporting can be compared. A null failure means that the
    /// dependencies are in order.
    /// </summary>
    private sealed class RecordingServices(string? failure) : IAppServices, ICrashReporter
    {
        public List<string> Calls { get; } = [];

        public IRemoteConfigClient? RemoteConfig => null;

        public ICrashReporter CrashReporter => this;

        public void CheckDependencies(Action<string?> answer)
        {
            // The answer comes from another thread, but Join holds the caller until it has been
            // given, so one frame afterwards is enough and the test can't race.
            var worker = new Thread(() => answer(failure));
            worker.Start();
            worker.Join();
        }

        public void EnableCollection() => Calls.Add("on");

        public void Log(string message) => Calls.Add(message);

        public void LogException(Exception error) => Calls.Add(error.Message);

        public void SetCustomKey(string key, string value) => Calls.Add($"{key}={value}");
    }
}
