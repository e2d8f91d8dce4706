using System.Diagnostics.CodeAnalysis;

namespace Engine.Scene;

/// <summary>Something that ends while references to it may remain.</summary>
public interface ILiving
{
    bool Destroyed { get; }
}

public static class Life
{
    /// <summary>The one test for "is it there": false for null and for what was destroyed.</summary>
    public static bool Live([NotNullWhen(true)] this ILiving? thing) => thing is { Destroyed: false };

    /// <summary>For calls such as <c>thing.OrNull()?.Play()</c>.</summary>
    public static T? OrNull<T>(this T? thing) where T : class, ILiving => thing.Live() ? thing : null;
}
