namespace Game.Screens;

/// <summary>One value of the won game beside the best one. A new record gets a star, a place among other players its number.</summary>
public sealed partial class KDRResultsElementsRow : ResultsLine
{
    /// <summary>Seconds in which a star turns once.</summary>
    public const float objectRotationDuration = 60;

    private readonly KDRResultsData.KDRResultDataRow data;
    private readonly Icon personalRecordStar;
    private KDRRotationTweener? starRotationTweener;

    /// <param name="playScoreAudio">A number that counts up is heard.</param>
    public KDRResultsElementsRow(KDRResultsData.KDRResultDataRow data, bool playScoreAudio)
    {
        this.data = data;
        MinHeight = Metrics.RowHeight;
        bool isRanked = data.leaderboardRank != -1;
        Tone tone = isRanked ? Tones.AccentText : Tones.TextSoft;
        var rank = new Label { Style = Typography.RowValue, Tone = tone, Active = isRanked };
        var you = new Label { Style = Typography.Value, Tone = isRanked ? tone : Tones.Text };
        var best = new Label { Style = Typography.RowText, Tone = tone, Align = Anchor.Right };
        personalRecordStar = new Icon { Art = "icons/star-full", Size = new(Metrics.ArrowIcon), Active = false };
        personalRecordStar.Tone = ButtonLook.Gold.Normal;
        Columns = (
            new Label { Text = data.rowTitle, Style = Typography.RowTitle, Tone = tone },
            new Row { Align = Anchor.Right, Spacing = Metrics.TextGap, Children = [rank, personalRecordStar, you] },
            best);
        rank.Text = KDRLocalization.Get(LocKey.KDR.LEADERBOARD_RANK, data.leaderboardRank);
        Show(you, data.leftColumnValue, playScoreAudio);
        Show(best, data.rightColumnValue, playScoreAudio);
    }

    /// <summary>Shows the star of a new record, which then turns slowly.</summary>
    public void StartStarRotation()
    {
        if (!data.newPersonalRecord || data.leaderboardRank != -1) return;
        personalRecordStar.Active = true;
        if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true) return;
        KDRScaleTweener.GetPooledTween(Vector3.Zero, Vector3.One, personalRecordStar, tweenInWorldSpace: false,
            Motion.Badge, easing: TweenEasing.BackOut, onComplete: TurnStar).Start();
    }

    /// <summary>Also ends the sound of a number that still counts.</summary>
    public void StopStarRotation()
    {
        starRotationTweener?.Remove(tweenValueToEnd: true, callOnComplete: false);
        starRotationTweener = null;
        StopCountingSound();
    }

    protected override void Destroying() => StopStarRotation();

    private void TurnStar()
    {
        if (!personalRecordStar.Live()) return;
        starRotationTweener = KDRRotationTweener.GetPooledTween(Vector3.Zero, new(0, 0, -360), personalRecordStar,
            tweenInWorldSpace: false, objectRotationDuration, style: PlayStyle.Loop);
        starRotationTweener.Start();
    }
}
