namespace Content.Sounds;

/// <summary>How one sound is made.</summary>
/// <param name="Loudness">In decibels, as <see cref="Meter"/> reads it.</param>
/// <param name="HasQuiet">Players who asked for fewer sounds hear this one too, softer and duller.</param>
internal sealed record Recipe(string Name, double Loudness, Func<Tape> Make, bool HasQuiet = false);
