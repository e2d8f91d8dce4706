namespace Game.UI;

/// <summary>Every length of the interface, in canvas units.</summary>
public static class Metrics
{
    // panels and screens
    public const float PanelPadding = 64, PanelMargin = 64, PanelCorner = 56, PanelDoneInset = 32;
    public const float QuestionWidth = 1240, MenuWidth = 1320, ListWidth = 1600;
    public const float ScreenHeaderHeight = 156, ScreenMargin = 48;

    // the groups of a screen; with less than this to show it is a panel
    public const float FrameRoom = 24; // what a frame or a badge stands out beside a picture
    public const float ScreenSide = 64, ColumnGap = 48, TitleTop = 24, BelowTabs = 32, FewRowsHeight = 700;

    // buttons and gaps between them
    public const float ButtonHeight = 132, MainButtonHeight = 156, QuietButtonHeight = 104;
    public const float ButtonCorner = 36, ButtonPadding = 48, ButtonGap = 28;
    public const float PressedScale = 0.97f;
    public const float RoundButton = 92, ReplayButton = 120;

    // lists
    public const float SectionTitleHeight = 104, RowHeight = 128, StatRowHeight = 100;
    public const float RowPadding = 40, RowInset = 16, RowSpacing = 36, RowGap = 24, GroupCorner = 36, GroupInset = 12;
    public const float LineWidth = 3, FrameWidth = 5;

    // between the parts of a panel, and between a title and its text
    public const float GroupGap = 44, TextGap = 20;

    // icons
    public const float ToolbarIcon = 84, Icon = 60, ArrowIcon = 44, IconGap = 24;

    // controls
    public const float SwitchWidth = 132, SwitchHeight = 76, SwitchKnob = 60;
    public const float CheckBox = 60, CheckBoxCorner = 18, RadioDot = 24;
    public const float SegmentsHeight = 92, SegmentsInset = 8, SegmentPadding = 44, SegmentCorner = 28, SegmentMinWidth = 132;
    public const float TabsHeight = 116, TabLine = 8;
    public const float SliderTrack = 14, SliderKnob = 60;
    public const float ProgressHeight = 24;
    public const float InputHeight = 112, FocusRing = 6;
    public const float ScrollBar = 12, TextFromScrollBar = 48;
    public const float BadgeHeight = 46, BadgePadding = 16, BadgeOutside = 8, DotBadge = 24;
    public const float PictureFrame = 8, PictureCorner = 28, PictureCheck = 52, ThumbnailCorner = 16;
    public const float ResetWidth = 700;
    public const float Disc = 96, DiscInset = 12;
    public const float CloseInset = 24;

    // over the table
    public const float HeaderHeightPortrait = 124, HeaderHeightLandscape = 112, HeaderValueGap = 64, HeaderButtonInset = 32;
    public const float ToastHeight = 100, ToastCorner = 36, ToastAboveToolbar = 40;
    public const float ToolbarCorner = 48, ToolbarMargin = 24, ToolbarHeightPortrait = 172;
    public const float ToolbarHeightLandscape = 160, ToolbarWidthLandscape = 1640;
}
