/*
 * Drives the start of the remote configuration against a service in memory and checks values,
 * callbacks and reports. Service plays both the app services and the configuration client, and
 * fails at the step whose name it was given. It answers inside each call, so a start or a fetch is
 * over when the call returns and no waiting is needed. Remote collects what the base class reports
 * through its two overridden methods, and the tests compare those texts.
 */
namespace Game.Tests.Online;

/// <summary>The remote values, with a service that fails at one of its steps.</summary>
public sealed class RemoteConfigTests
{
    /// <summary>
    /// Two steps end the start without an announcement: "configure" and "id". The others let it go
    /// on, and a failed activation merely leaves the caller's default of 5.
    /// </summary>
    [Theory]
    [InlineData("", 12, true, null)]
    [InlineData("fetch", 12, true, null)] // what was fetched earlier becomes active
    [InlineData("token", 12, true, null)]
    [InlineData("activate", 5, true, null)]
    [InlineData("configure", 5, false, "[Firebase] Could not configure remote configuration settings: ")]
    [InlineData("id", 5, false, "[Firebase] Could not obtain firebase installation id: ")]
    public void The_start_goes_as_far_as_it_can(string failingStep, int value, bool isAnnounced, string? failure)
    {
        var remote = new Remote();
        bool wasHeard = false;
        remote.SetOnRemoteConfigManagerInitialized(_ => wasHeard = true);
        remote.Initialize(new Service(failingStep), enabled: true, useLocalDefaults: false);

        Assert.Equal((value, isAnnounced), (remote.GetRemoteConfigValueInt("number", 5), wasHeard));
        // The exception is created but not thrown, so its text has no stack trace: type, colon and
        // step name, which is why the whole report can be compared.
        Assert.Equal(failure is null ? [] : [failure + "System.IO.IOException: " + failingStep], remote.Reports);
    }

    [Fact]
    public void A_fetch_at_once_ignores_the_interval_and_fails_before_the_start()
    {
        (var remote, var service) = (new Remote(), new Service(""));
        List<string> ends = [];
        // Nothing is initialised yet, so this fails at once and leaves no entry in Fetches. The
        // entries are false for the start and true for the second call.
        remote.FetchAndActivateValuesImmediately(() => ends.Add("done"), () => ends.Add("failed"));
        remote.Initialize(service, enabled: true, useLocalDefaults: false);
        remote.FetchAndActivateValuesImmediately(() => ends.Add("done"), () => ends.Add("failed"));

        Assert.Equal(["failed", "done"], ends);
        Assert.Equal([false, true], service.Fetches);
    }

    [Fact]
    public void A_number_out_of_range_is_answered_and_a_text_that_is_too_long_is_not()
    {
        var remote = new Remote();
        remote.Initialize(new Service(""), enabled: true, useLocalDefaults: false);
        // Both limits are inclusive: 12 is within [0, 12], and a text of length 2 fits a maximum
        // of 2.
        Assert.Equal((12.0, "12"), (remote.GetRemoteConfigValueDoubleClamped("number", 5, 0, 12), remote.GetRemoteConfigValueStringWithMaxLength("number", "", 2)));
        Assert.Empty(remote.Reports);

        // A number beyond its range is returned as it is, 12 and not 10, while a text beyond its
        // length gives way to the default "x". Both are reported.
        Assert.Equal((12L, "x"), (remote.GetRemoteConfigValueLongClamped("number", 5, 0, 10), remote.GetRemoteConfigValueStringWithMaxLength("number", "x", 1)));
        Assert.Equal(
        [
            "Firebase: Remote Config parameter \"number : 12\" is outside the valid range [0, 10] for this parameter.",
            "Firebase: The string \"12\" has a length of 2, but must have a length less than or equal to 1.",
        ], remote.Reports);
    }

    private sealed class Remote : FirebaseRemoteConfig
    {
        public List<string> Reports { get; } = [];

        protected override void OnFirebaseRemoteConfigInitFailed(string reason) => Reports.Add(reason);

        protected override void OnGetValueClampedExceptionsCaught(Exception error) => Reports.Add(error.Message);
    }

    private sealed class Service(string failingStep) : IAppServices, IRemoteConfigClient
    {
        private readonly Dictionary<string, string> active = [];

        /// <summary>For each, whether it was wanted at once.</summary>
        public List<bool> Fetches { get; } = [];

        public IRemoteConfigClient RemoteConfig => this;

        /// <summary>
        /// Throws, so a start that asked for the crash reporter would fail the test.
        /// </summary>
        public ICrashReporter CrashReporter => throw new NotSupportedException();

        public IReadOnlyDictionary<string, string> AllValues => active;

        public void CheckDependencies(Action<string?> answer) => answer(null);

        public string? Find(string key) => active.GetValueOrDefault(key);

        public void Configure(TimeSpan fetchTimeout, TimeSpan minimumFetchInterval, Action<Exception?> done) => done(FailureOf("configure"));

        public void Fetch(bool immediately, Action<Exception?> done)
        {
            Fetches.Add(immediately);
            done(FailureOf("fetch"));
        }

        public void Activate(Action<Exception?> done)
        {
            // The value appears with activation, not with the fetch. That is how a failed fetch
            // can still end in 12.
            if (FailureOf("activate") is null) active["number"] = "12";
            done(FailureOf("activate"));
        }

        /// <summary>
        /// The id is passed along even with a failure, so the caller has to go by the exception.
        /// </summary>
        public void GetInstallationId(Action<string, Exception?> done) => done("id", FailureOf("id"));

        public void GetAuthToken(Action<string, Exception?> done) => done("token", FailureOf("token"));

        private IOException? FailureOf(string step) => step == failingStep ? new(step) : null;
    }
}
