namespace Game.UI;

/// <summary>The icons of toasts.</summary>
public enum ToastImages
{
    DailyChallenge = 0,
    None = 2,
}

/// <summary>The drawings of <see cref="ToastImages"/>, by their numbers.</summary>
public sealed class KDRToastImageBank() : KDRHotSwapBank<string>("icons/calendar", "", "");

/// <summary>What one toast says and does. Two are equal when they look the same.</summary>
public class KDRToastConfig(
    string text, ToastImages icon = ToastImages.None, float showDuration = Motion.ToastStays, Action? tappedCB = null,
    Action? dismissedCB = null, bool shouldUnderlineTextIfTappable = true, Action? showingCB = null) : IEquatable<KDRToastConfig>
{
    public string text { get; } = text;

    public ToastImages icon { get; } = icon;

    /// <summary>Seconds of game time between the slides.</summary>
    public float showDuration { get; } = showDuration;

    public Action? tappedCB { get; set; } = tappedCB;

    /// <summary>When the toast has left the screen.</summary>
    public Action? dismissedCB { get; set; } = dismissedCB;

    public bool shouldUnderlineTextIfTappable { get; set; } = shouldUnderlineTextIfTappable;

    /// <summary>When the toast starts to slide in.</summary>
    public Action? showingCB { get; set; } = showingCB;

    public bool canBeDismissedEarly { get; set; } = true;

    /// <summary>In canvas units above the bottom; 0 keeps the usual place.</summary>
    public float portraitYPosition { get; set; }

    public float landscapeYPosition { get; set; }

    /// <summary>Asked when its turn comes: false drops it.</summary>
    public virtual bool IsStillValid() => true;

    public virtual bool Equals(KDRToastConfig? other) => other is not null && other.text == text && other.icon == icon;

    public override bool Equals(object? other) => Equals(other as KDRToastConfig);

    public override int GetHashCode() => HashCode.Combine(text, icon);

    public static bool operator ==(KDRToastConfig? a, KDRToastConfig? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(KDRToastConfig? a, KDRToastConfig? b) => !(a == b);
}
