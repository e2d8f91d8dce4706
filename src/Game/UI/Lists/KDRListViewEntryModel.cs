namespace Game.UI;

/// <summary>One entry of a list menu: what it shows, and the callbacks that read and write the setting behind it.</summary>
public abstract class KDRListViewEntryModelBase
{
    /// <summary>By which the entry is found.</summary>
    public string ID { get; set; } = "";

    /// <summary>An empty view for this kind of entry.</summary>
    internal abstract KDRListViewEntryBase CreateView();
}

/// <summary>Begins a section, which runs to the next header.</summary>
public sealed class KDRListViewEntryModelHeader : KDRListViewEntryModelBase
{
    public string header { get; set; } = "";

    public bool isCollapsed { get; set; }

    public bool isCollapsible { get; set; } = true;

    public Action<bool>? collapsibleStatusChanged { get; set; }

    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewHeader();
}

/// <summary>A gap between two groups of entries.</summary>
public sealed class KDRListViewEntryModelSpacer : KDRListViewEntryModelBase
{
    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewSpacer();
}

/// <summary>An entry with a name.</summary>
public abstract class KDRListViewEntryModelSettingBase : KDRListViewEntryModelBase
{
    public string name { get; set; } = "";

    /// <summary>A second, smaller line.</summary>
    public string description { get; set; } = "";

    public Action? onSelected { get; set; }

    public Action? onLongPressed { get; set; }

    /// <summary>The whole row takes taps.</summary>
    public virtual bool interactable => false;

    /// <summary>Whether the entry changes anything now; always, when nobody asks.</summary>
    public Func<bool>? isOfUse { get; set; }

    /// <summary>The icon in front, such as "icons/sound"; none when empty.</summary>
    public string icon { get; set; } = "";
}

/// <summary>Opens something.</summary>
public sealed class KDRListViewEntryModelLink : KDRListViewEntryModelSettingBase
{
    /// <summary>What the link leads to has a value, shown before the arrow.</summary>
    public Func<string>? getValue { get; set; }

    /// <summary>Or a picture that shows it: a drawing, or a file of the player's.</summary>
    public Func<string>? getPicture { get; set; }

    public override bool interactable => true;

    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewLink();
}

/// <summary>On or off.</summary>
public class KDRListViewEntryModelToggle : KDRListViewEntryModelSettingBase
{
    public required Func<bool> getCheckBoxValue { get; set; }

    public required Action<bool> setCheckBoxValue { get; set; }

    /// <summary>One of several entries that exclude each other.</summary>
    public bool displayAsRadioButton { get; set; }

    public override bool interactable => true;

    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewToggle();
}

/// <summary>A toggle that also opens something.</summary>
public sealed class KDRListViewEntryModelToggleLink : KDRListViewEntryModelToggle;

/// <summary>One of a few options.</summary>
public sealed class KDRListViewEntryModelToggleGroup : KDRListViewEntryModelSettingBase
{
    public required IReadOnlyList<string> multiSelectionOptions { get; set; }

    public required Func<int> getSelection { get; set; }

    public required Action<int> setSelection { get; set; }

    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewToggleGroup();
}

/// <summary>A number to read.</summary>
public sealed class KDRListViewEntryModelStat : KDRListViewEntryModelSettingBase
{
    public required Func<string> stat { get; set; }

    internal override KDRListViewEntryBase CreateView() => new KDRListViewEntryViewStat();
}
