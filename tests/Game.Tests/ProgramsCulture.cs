using System.Globalization;
using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>The program takes the invariant culture whatever the system speaks, and so do its tests: elsewhere a year may be 1405.</summary>
internal static class ProgramsCulture
{
    [ModuleInitializer]
    internal static void Take() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
}
