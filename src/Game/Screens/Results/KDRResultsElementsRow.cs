/*
 * Shows one line of the table: title, this game's value with a star or rank before it, and the
 * best value. Configure can be called again with new data and resets all that depends on the data.
 * The star is held back until ShowStar, which the results call once they are on screen. Counting
 * and its sound are done by Show in the other half of the class.
 */
namespace Game.Screens;

/// <summary>One value of the won game beside the best one. A new record gets a star, a place among other players its number.</summary>
public sealed partial class KDRResultsElementsRow : ResultsLine
{
    private readonly Label rowTitle, leftColumnValue, rightColumnValue, leaderboardRanking;
    private readonly Icon personalRecordStar;
    /// <summary>
    /// Both are set by Configure and read later: hasStar by ShowStar, shouldPlayScoreAudio by Show.
    /// </summary>
    private bool hasStar, shouldPlayScoreAudio;

    public KDRResultsElementsRow()
    {
        MinHeight = Metrics.RowHeight;
        Add(new Box { IgnoresLayout = true, Anchor = Anchor.FillTop, Height = Metrics.LineWidth, Tone = Tones.Line });
        Columns = (
            rowTitle = new Label { Style = Typography.RowTitle },
            new Row
            {
                Align = Anchor.Right, Spacing = Metrics.TextGap,
                Children =
                [
                    leaderboardRanking = new Label { Style = Typography.RowValue, Tone = Tones.AccentText },
                    personalRecordStar = new Icon { Art = "icons/star-full", Size = new(Metrics.ArrowIcon), Tone = Tones.GoldText },
                    leftColumnValue = new Label { Style = Typography.Value },
                ],
            },
            rightColumnValue = new Label { Style = Typography.RowText, Align = Anchor.Right });
    }

    /// <param name="playScoreAudio">A number that counts up is heard.</param>
    public void Configure(KDRResultsData.KDRResultDataRow data, bool playScoreAudio)
    {
        // A reused row may still be ticking from its last data, and a static value would not stop
        // that.
        StopCountingSound();
        // A rank takes the star's place: a new record with rank 3 shows the rank and no star, with
        // rank -1 it gets the star.
        bool isRanked = data.leaderboardRank != -1;
        (hasStar, shouldPlayScoreAudio) = (data.newPersonalRecord && !isRanked, playScoreAudio);
        SetRowTitle(data.rowTitle);
        // Has to come after the flags are set, because Show asks shouldPlayScoreAudio whether to
        // start the ticking.
        SetLeftColumnValue(data.leftColumnValue);
        Show(rightColumnValue, data.rightColumnValue);
        // Hides a star left from earlier data, and keeps a new one back until ShowStar.
        personalRecordStar.Active = false;
        leaderboardRanking.Active = isRanked;
        leaderboardRanking.Text = KDRLocalization.Get(LocKey.KDR.LEADERBOARD_RANK, data.leaderboardRank);
        rowTitle.Tone = isRanked ? Tones.AccentText : Tones.TextSoft;
        leftColumnValue.Tone = isRanked ? Tones.AccentText : Tones.Text;
        rightColumnValue.Tone = isRanked ? Tones.AccentText : Tones.TextSoft;
    }

    public void SetRowTitle(string text) => rowTitle.Text = text;

    public void SetLeftColumnValue(KDRIResultsValue value) => Show(leftColumnValue, value);

    /// <summary>Of a new record.</summary>
    public void ShowStar()
    {
        if (!hasStar) return;
        personalRecordStar.Active = true;
        // The star is already visible at this point, so reduced animations skip only its growing.
        // Without a game manager the comparison is false and the star grows.
        if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true) return;
        KDRScaleTweener.GetPooledTween(Vector3.Zero, Vector3.One, personalRecordStar, tweenInWorldSpace: false,
            Motion.Badge, easing: TweenEasing.BackOut).Start();
    }

    /// <summary>
    /// The ticking hangs on a timer and not on this element's updates, so it has to be stopped when
    /// the row goes.
    /// </summary>
    protected override void Destroying() => StopCountingSound();
}
