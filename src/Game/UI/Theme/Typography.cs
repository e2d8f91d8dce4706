/*
 * Keeps the text styles as shared values, so a change to one reaches each text that uses it. Each
 * style gives two numbers, the second larger than the first, and mostly a weight; where the weight
 * is left out, the default of TextStyle applies.
 */
namespace Game.UI;

/// <summary>Every text style of the interface.</summary>
public static class Typography
{
    /// <summary>
    /// The one style here with a shadow of its own.
    /// </summary>
    public static readonly TextStyle Banner = new(200, 230, FontWeight.ExtraBold) { ShadowBelow = 8, ShadowColor = Color.Hex("#060C0C", 0.6f) };
    public static readonly TextStyle BannerSecond = new(100, 124, FontWeight.SemiBold);
    /// <summary>
    /// The second is a smaller cut of the first, 140 against 190, in the same weight.
    /// </summary>
    public static readonly TextStyle EmblemNumber = new(190, 220, FontWeight.ExtraBold), LongEmblemNumber = new(140, 170, FontWeight.ExtraBold);
    public static readonly TextStyle PanelTitle = new(68, 84, FontWeight.Bold);
    public static readonly TextStyle NewTitle = new(100, 124, FontWeight.Bold), Announcement = new(50, 66, FontWeight.SemiBold);
    public static readonly TextStyle ScreenTitle = new(60, 76, FontWeight.Bold);
    public static readonly TextStyle MainButton = new(54, 68, FontWeight.Bold);
    public static readonly TextStyle Button = new(48, 62, FontWeight.Bold);
    public static readonly TextStyle Value = new(50, 62, FontWeight.Bold);
    public static readonly TextStyle BigValue = new(84, 104, FontWeight.Bold);
    public static readonly TextStyle Input = new(46, 62);
    public static readonly TextStyle HeaderCaption = new(38, 48, FontWeight.SemiBold);
    public static readonly TextStyle EmptyMessage = new(50, 66, FontWeight.SemiBold);
    public static readonly TextStyle RowTitle = new(44, 58, FontWeight.SemiBold);
    /// <summary>
    /// Has the numbers of RowTitle and StatValue, so the three differ in weight alone.
    /// </summary>
    public static readonly TextStyle RowText = new(44, 58);
    public static readonly TextStyle Body = new(46, 66);
    public static readonly TextStyle SectionTitle = new(42, 54, FontWeight.Bold);
    public static readonly TextStyle RowValue = new(42, 54);
    public static readonly TextStyle StatValue = new(44, 58, FontWeight.Bold);
    public static readonly TextStyle Segment = new(42, 54, FontWeight.SemiBold);
    public static readonly TextStyle Tab = new(46, 60, FontWeight.SemiBold);
    /// <summary>
    /// Differs from Tab only in weight; keep the two numbers equal, or the text changes size when a
    /// tab is chosen.
    /// </summary>
    public static readonly TextStyle TabChosen = new(46, 60, FontWeight.Bold);
    public static readonly TextStyle Caption = new(37, 48);
    public static readonly TextStyle CaptionBold = new(37, 48, FontWeight.SemiBold);
    public static readonly TextStyle ToolbarLabel = new(36, 46, FontWeight.SemiBold);
    /// <summary>
    /// Its 40 stays below the 46 of Metrics.BadgeHeight; check both when changing either.
    /// </summary>
    public static readonly TextStyle Badge = new(32, 40, FontWeight.Bold);
}
