namespace Game.UI;

/// <summary>A view that darkens what lies behind it.</summary>
public interface KDRIDimmableView
{
    KDRBackgroundDimmer? dimmer { get; }

    /// <summary>On phones the view fills the screen and needs no dimming.</summary>
    bool onlyDimTablet { get; }

    bool clickingDimmerDismissesView { get; }

    /// <summary>Escape may close a view that a stray click beside it must not.</summary>
    bool backKeyDismissesView => clickingDimmerDismissesView;

    void ViewDismissedByClickingDimmer();
}

/// <summary>Uses the one dimmer that the manager shares among views, so that two of them don't darken twice.</summary>
public interface KDRIDimmableViewShared : KDRIDimmableView;
