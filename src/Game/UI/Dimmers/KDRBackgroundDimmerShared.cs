/*
 * Lets several views share one dimmer through a list of users in the order they came. Only the
 * last one hears taps and has the dimmer behind it; the dimmer clears when the last user is gone.
 */
namespace Game.UI;

/// <summary>One dimmer for several views: it stands directly behind the last one that came.</summary>
public sealed class KDRBackgroundDimmerShared : KDRBackgroundDimmer
{
    private readonly List<DimUser> users = [];

    private sealed record DimUser(KDRIDimmableViewShared user, Action<KDRBackgroundDimmer>? delOnTouch);

    public void AddUser(KDRIDimmableViewShared view, Action<KDRBackgroundDimmer>? onTouch, bool forceInstantDim = false)
    {
        users.Add(new(view, onTouch));
        MoveBehindLastUser();
        Dim(instant: forceInstantDim || users.Count == 1);
    }

    public void RemoveUser(KDRIDimmableViewShared view, bool instant = false)
    {
        users.RemoveAll(entry => entry.user == view);
        if (users.Count == 0) Clear(instant);
        else MoveBehindLastUser();
    }

    protected override void OnEventTriggerClicked()
    {
        if (users.Count > 0) users[^1].delOnTouch?.Invoke(this);
    }

    private void MoveBehindLastUser()
    {
        int place = ((Node)users[^1].user).SiblingIndex;
        // Taking the dimmer out from below the view moves the view down by one. From 1 with the
        // view at 4 it goes to 3; from 5 with the view at 2 it takes 2 and pushes the view up.
        SiblingIndex = SiblingIndex < place ? place - 1 : place;
    }
}
