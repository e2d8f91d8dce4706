namespace Game.Daily;

/// <summary>What the calendar and the trophy room are both made of.</summary>
internal static class DailyPieces
{
    /// <summary>A raised group that is as high as its content.</summary>
    public static Box Card(Element content)
    {
        content.Anchor = Anchor.Fill;
        return new() { Radius = Metrics.GroupCorner, BorderWidth = Metrics.LineWidth, Tone = Tones.Raised, BorderTone = Tones.Line, Children = [content] };
    }

    public static KDRTMPButton IconButton(string icon) => new FadingButton
    {
        Name = icon, IconOnly = $"icons/{icon}", Look = ButtonLook.Quiet, MinHeight = Metrics.QuietButtonHeight, FlexibleWidth = 0,
    };

    /// <summary>A title between the two buttons that turn to the one before and the one after.</summary>
    public static Row Pager(KDRTMPButton previous, Label title, KDRTMPButton next) => new() { Align = Anchor.Centre, Children = [previous, title, next] };

    public static Label Title() => new() { FlexibleWidth = 1, Style = Typography.ScreenTitle, Tone = Tones.Text, Align = Anchor.Centre };

    /// <summary>At the left of the title, opposite Done.</summary>
    public static KDRTMPButton AddHelpButton(this ScreenHeader header)
    {
        KDRTMPButton button = header.Add(IconButton("help"));
        (button.Anchor, button.AnchoredPosition) = (Anchor.Left, new(Metrics.ScreenMargin, 0));
        (button.FitsWidth, button.Height) = (true, Metrics.QuietButtonHeight);
        return button;
    }

    public static string MonthName(int month) => KDRLocalization.GetMonthName(month, titleCase: true);

    public static string MonthAndYear(DateTime date) => KDRLocalization.Get(LocKey.KDR.TROPHY_OVERVIEW_DATE_FORMAT, MonthName(date.Month), date.Year);

    public static void PlayTap() => UISounds.Play(hooks => hooks.defaultButtonTapSound);
}
