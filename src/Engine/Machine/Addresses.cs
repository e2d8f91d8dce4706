namespace Engine.Machine;

public static class Addresses
{
    /// <summary>Only web and mail addresses are handed to the system.</summary>
    public static bool MayOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri)
        && uri.Scheme is "http" or "https" or "mailto"
        && !address.Any(char.IsControl);
}
