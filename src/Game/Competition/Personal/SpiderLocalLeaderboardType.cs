namespace Game.Competition;

/// <summary>The numbers are part of the saved keys.</summary>
public enum SpiderLocalLeaderboardType
{
    OneSuitUnRestricted = 1, TwoSuitUnRestricted, ThreeSuitUnRestricted, FourSuitUnRestricted,
    OneSuitRestricted, TwoSuitRestricted, ThreeSuitRestricted, FourSuitRestricted,
}
