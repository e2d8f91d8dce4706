using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Engine.Machine;

namespace Play.Days;

/// <summary>Counts all that a game holds, by type: what grows from round to round is never given back.</summary>
public sealed class ReachableThings
{
    /// <summary>Begins the name under which a delegate is counted; its method follows.</summary>
    public const string Listener = "listener ";

    private readonly Dictionary<Type, FieldInfo[]> fields = [];
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance), leftOut = new(ReferenceEqualityComparer.Instance);

    /// <summary>Native code knows the fields of its types only when it was published with IlcTrimMetadata=false.</summary>
    public static bool CanBeCounted { get; } = new ReachableThings().Count(new Diary()).Count > 1;

    /// <summary>Neither counted nor looked into.</summary>
    public Predicate<object> LeavesOut { get; init; } = _ => false;

    /// <summary>In the last count.</summary>
    public IReadOnlySet<object> LeftOut => leftOut;

    /// <summary>In the last count.</summary>
    public bool WasReached(object thing) => seen.Contains(thing);

    public Dictionary<string, int> Count(object start)
    {
        seen.Clear();
        leftOut.Clear();
        seen.Add(start);
        var waiting = new Stack<object>([start]);
        var counts = new Dictionary<string, int>();
        while (waiting.TryPop(out object? thing))
        {
            string type = thing is Delegate { HasSingleTarget: true, Method: var method } ? $"{Listener}{method.DeclaringType}.{method.Name}" : $"{thing.GetType()}";
            counts[type] = counts.GetValueOrDefault(type) + 1;
            if (ItemsIn(thing) is > 0 and var items) counts[$"items in {type}"] = counts.GetValueOrDefault($"items in {type}") + items;
            Follow(thing);
        }
        return counts;

        void Follow(object thing)
        {
            if (thing is Array list) foreach (object? item in list) Visit(item);
            else foreach (FieldInfo field in FieldsOf(thing.GetType())) Visit(field.GetValue(thing));
        }

        void Visit(object? value)
        {
            if (value is IFormatProvider) return; // cultures belong to the process, and fill their tables when any test first asks
            if (value is null or string or MemberInfo or Assembly or Thread or IFiles or ILog or IGraphics || value.GetType().IsPrimitive) return;
            if (value is Array && value.GetType().GetElementType()!.IsPrimitive) return;
            if (value.GetType().IsValueType) Follow(value);
            else if (LeavesOut(value)) leftOut.Add(value);
            else if (seen.Add(value)) waiting.Push(value);
        }
    }

    /// <summary>Texts and numbers are no things of their own, but a list of them can grow for ever.</summary>
    private static int ItemsIn(object thing) => thing switch
    {
        Array => 0,
        ICollection collection => collection.Count,
        IReadOnlyCollection<object> set => set.Count,
        _ => 0,
    };

    [UnconditionalSuppressMessage("Trimming", "IL2070", Justification = "CanBeCounted tells whether the fields were kept")]
    [UnconditionalSuppressMessage("Trimming", "IL2075", Justification = "The same")]
    private FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out FieldInfo[]? known)) return known;
        var found = new List<FieldInfo>();
        for (Type? part = type; part is not null; part = part.BaseType)
            found.AddRange(part.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.FieldType.IsPrimitive && !field.FieldType.IsEnum && !field.FieldType.IsPointer));
        return fields[type] = [.. found];
    }
}
