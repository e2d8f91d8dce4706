/*
 * Changes a JSON or XML text at one random place by parsing it, altering the tree and writing it
 * out again. Both entry points give null when the text isn't theirs or can't be parsed, which
 * tells MutateText to try something else. For JSON, Places lists the positions and then Remove, a
 * copy or MutateValue is applied to one of them. Strings and XML values go back to MutateText,
 * which may find a document inside them.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml;
using System.Xml.Linq;

namespace BadInput;

/// <summary>Changes one place of a document, which stays well-formed.</summary>
internal static class TreeMutations
{
    /// <summary>Null when the text is no list or object with something in it.</summary>
    public static string? TryMutateJson(this Random random, string text)
    {
        // Only the first character is looked at, which spares most texts a parse that would throw.
        // Text with a blank before the brace counts as no document.
        if (text is not ['{' or '[', ..]) return null;
        try
        {
            JsonNode root = JsonNode.Parse(text)!;
            // The places are listed completely before the tree is changed. A bare {} or [] has
            // none and gives null.
            if (Places(root).ToList() is not { Count: > 0 } places) return null;
            (JsonNode parent, int index) = random.Pick(places);
            // One time in six the place is removed. In a list, a third of the rest add a copy of
            // the item at the end; it has to be a clone, since a node can have only one parent.
            // Otherwise the value is replaced where it stands.
            if (random.OneIn(6)) Remove(parent, index);
            else if (parent is JsonArray list && random.OneIn(3)) list.Add(list[index]?.DeepClone());
            else parent[index] = random.MutateValue(parent[index]);
            return root.ToJsonString();
        }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            return null; // an earlier change has broken it
        }
    }

    /// <summary>Null when the text is no XML.</summary>
    public static string? TryMutateXml(this Random random, string text)
    {
        if (text is not ['<', ..]) return null;
        try
        {
            XElement root = XElement.Parse(text), element = random.Pick([.. root.DescendantsAndSelf()]);
            // The root is neither removed nor doubled, as a document needs exactly one. Attributes
            // called name are left alone, so that an entry of a preferences file is still found
            // and its damaged value gets used. Setting the value of an element that has children
            // replaces them all with text.
            if (element != root && random.OneIn(8)) element.Remove();
            else if (element != root && random.OneIn(8)) element.AddAfterSelf(new XElement(element));
            else if (random.OneIn(10)) element.Name = random.Pick([.. root.DescendantsAndSelf()]).Name;
            else if (element.Attributes().Where(one => one.Name != "name").ToList() is [_, ..] values && random.Pick(values) is var value)
                value.Value = random.MutateText(value.Value);
            else element.Value = random.MutateText(element.Value);
            // Odd texts may hold a character that XML can't, such as a zero; this is noticed only
            // in writing, where it throws an ArgumentException and ends as null.
            return root.ToString(SaveOptions.DisableFormatting);
        }
        catch (Exception error) when (error is XmlException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// Two cases in eight ignore the old kind; the others keep it where they can. Lists and objects
    /// are emptied, and both false and null become true. Numbers lose their fraction before the
    /// change, so 2.5 counts as 2. AsInFile replaces half a surrogate pair, which JSON text can't
    /// carry as UTF-8.
    /// </summary>
    private static JsonNode? MutateValue(this Random random, JsonNode? node) => (random.Next(8), node?.GetValueKind()) switch
    {
        (0, _) => null,
        (1, _) => JsonNode.Parse(random.Pick<string>(["[]", "{}", "[null]", "\"\"", "\"1\"", "0", "1.5", "1e38", "-1e300", "true"])),
        (_, JsonValueKind.Number) => random.MutateNumber((long)node!.GetValue<double>()),
        (_, JsonValueKind.String) => Mutations.AsInFile(random.MutateText(node!.GetValue<string>())),
        (_, JsonValueKind.True) => false,
        (_, JsonValueKind.Array) => new JsonArray(),
        (_, JsonValueKind.Object) => new JsonObject(),
        _ => true,
    };

    /// <summary>
    /// A place is a parent and an index, so that it can be removed or replaced, which a node alone
    /// doesn't allow when its value is null. Inner places come first: {"a":[1,2]} gives the two
    /// items of the list and then a. Single values have no places and end the recursion.
    /// </summary>
    private static IEnumerable<(JsonNode Parent, int Index)> Places(JsonNode? node)
    {
        int count = node switch { JsonArray list => list.Count, JsonObject entries => entries.Count, _ => 0 };
        return Enumerable.Range(0, count).SelectMany(index => Places(node![index]).Append((node, index)));
    }

    /// <summary>
    /// JsonNode itself has no RemoveAt, so each kind is removed from through its own type.
    /// </summary>
    private static void Remove(JsonNode parent, int index)
    {
        if (parent is JsonArray list) list.RemoveAt(index);
        else parent.AsObject().RemoveAt(index);
    }
}
