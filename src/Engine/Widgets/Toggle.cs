using Engine.Layout;

namespace Engine.Widgets;

/// <summary>A control that is on or off.</summary>
public class Toggle : Control
{
    private bool isOn;
    private Element? mark;

    /// <summary>Only a change calls <see cref="Changed"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value == isOn) return;
            SetSilently(value);
            Changed?.Invoke(value);
        }
    }

    public Action<bool>? Changed { get; set; }

    /// <summary>Seen only while the toggle is on.</summary>
    public Element? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowValue(isOn);
        }
    }

    public void SetSilently(bool value)
    {
        isOn = value;
        ShowValue(value);
    }

    /// <summary>Called whenever the value was set, before <see cref="Changed"/>.</summary>
    protected virtual void ShowValue(bool on)
    {
        if (mark is not null) mark.Active = on;
    }

    protected internal override void OnClicked(PointerEvent pointer)
    {
        if (!InteractableInTree) return;
        IsOn = !isOn;
        base.OnClicked(pointer);
    }
}
