namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>"6 Mar", in the way of the player's language: nobody takes the day for the month.</summary>
    public static string GetCultureAppropriateDateTimeString(DateTime date) =>
        KDRLocalization.Get(LocKey.KDR.MONTH_AND_DATE, KDRLocalization.GetMonthAbbreviation(date.Month), date.Day);
}
