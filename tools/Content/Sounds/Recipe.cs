namespace Content.Sounds;

/// <summary>How one sound is made.</summary>
/// <param name="Loudness">In decibels, as <see cref="Meter"/> reads it.</param>
/// <param name="Make">Gets the number of the take, from 1 on.</param>
/// <param name="Takes">The game plays them in turn, so that what is heard often is never the same twice running.</param>
/// <param name="HasQuiet">Players who asked for fewer sounds hear this one too, softer and duller.</param>
internal sealed record Recipe(string Name, double Loudness, Func<int, Tape> Make, int Takes, bool HasQuiet = false)
{
    public Recipe(string name, double loudness, Func<Tape> make, bool HasQuiet = false) : this(name, loudness, _ => make(), Takes: 1, HasQuiet) { }
}
