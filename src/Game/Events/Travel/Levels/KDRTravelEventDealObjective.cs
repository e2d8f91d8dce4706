using System.IO.Compression;
using System.Text;

namespace Game.Events;

/// <summary>A level of a journey, with a way to win it.</summary>
public sealed class KDRTravelEventDealObjective : EventDealObjective
{
    /// <summary>An empty one, to be loaded.</summary>
    public KDRTravelEventDealObjective() { }

    public KDRTravelEventDealObjective(int dealNumber, int goalId, string solution) =>
        (this.dealNumber, this.goalId, solutionStringValue) = (dealNumber, goalId, solution);

    /// <summary>The copy has no goal yet, and its solution is plain.</summary>
    public KDRTravelEventDealObjective(KDRTravelEventDealObjective other) : this(other.dealNumber, other.goalId, other.solutionStringValue)
    {
        isSolutionStringCompressed = other.isSolutionStringCompressed;
        DecompressSolutionString();
    }

    public string name => $"Goal ID: {goalId}, Deal #{dealNumber}";

    /// <summary>A JSON array of <see cref="KDRMiniMoveData"/>; compressed, it is that as gzip in Base64.</summary>
    public string solutionStringValue { get; private set; } = "";

    public bool isSolutionStringCompressed { get; set; }

    /// <summary>False when it is compressed already.</summary>
    public bool CompressSolutionString()
    {
        if (isSolutionStringCompressed) return false;
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.SmallestSize, leaveOpen: true)) gzip.Write(Encoding.UTF8.GetBytes(solutionStringValue));
        (solutionStringValue, isSolutionStringCompressed) = (Convert.ToBase64String(packed.ToArray()), true);
        return true;
    }

    /// <summary>False when it is plain already. A damaged solution becomes an empty one: the level begins with its first move.</summary>
    public bool DecompressSolutionString()
    {
        if (!isSolutionStringCompressed) return false;
        isSolutionStringCompressed = false;
        try
        {
            using var text = new StreamReader(new GZipStream(new MemoryStream(Convert.FromBase64String(solutionStringValue)), CompressionMode.Decompress));
            solutionStringValue = text.ReadToEnd();
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            KDRLogger.LogError($"The solution of {name} can't be unpacked: {error.Message}");
            solutionStringValue = "";
        }
        return true;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString("Solution", solutionStringValue);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        solutionStringValue = reader.GetString("Solution", "") ?? "";
    }

    public override bool Equals(object? obj) =>
        obj is KDRTravelEventDealObjective other && (goalId, dealNumber, solutionStringValue) == (other.goalId, other.dealNumber, other.solutionStringValue);

    public override int GetHashCode() => HashCode.Combine(goalId, dealNumber);

    public override string ToString() => name;
}
