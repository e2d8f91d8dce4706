namespace Game.Foundation;

/// <summary>For saving or loading many objects in a row: one that fails is logged, and the others still get their turn,
/// under their own keys.</summary>
public static class SaveableExtensions
{
    public static void SaveGuarded(this KDRISaveable saveable, KDRIStorageWriter writer)
    {
        try
        {
            writer.SaveMyDataWithPrefix(saveable, "");
        }
        catch (Exception error)
        {
            KDRLogger.LogException("SaveMyDataFailed", saveable.GetType().Name, error);
        }
    }

    public static void LoadGuarded(this KDRISaveable saveable, KDRIStorageReader reader)
    {
        try
        {
            reader.LoadMyDataWithPrefix(saveable, "");
        }
        catch (Exception error)
        {
            KDRLogger.LogException("LoadMyDataFailed", saveable.GetType().Name, error);
        }
    }

    /// <summary>For a place in the player's calendar, such as a challenge's day: it reads the same in every time zone. A local
    /// time would be stored as a moment, and could fall on another day after a flight.</summary>
    public static void SetCalendarTime(this KDRIStorageWriter writer, string key, DateTime time) =>
        writer.SetDateTime(key, DateTime.SpecifyKind(time, DateTimeKind.Unspecified));
}
