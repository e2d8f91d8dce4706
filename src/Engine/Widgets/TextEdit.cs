using System.Globalization;

namespace Engine.Widgets;

/// <summary>A line of text with a caret and a selection. Letters that consist of several characters stay whole.</summary>
internal sealed class TextEdit
{
    public string Text { get; private set; } = "";

    /// <summary>The place between two letters at which the next one appears.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; at the caret when nothing is selected.</summary>
    public int Start { get; private set; }

    public int First => Math.Min(Caret, Start);

    public int Last => Math.Max(Caret, Start);

    /// <summary>An input method may still change the selected letters.</summary>
    public bool IsComposing { get; private set; }

    public string Selected => Text[First..Last];

    /// <summary>0 allows any.</summary>
    public int MostCharacters { get; set; }

    /// <summary>Given the text, the place and the character, returns what is put there instead; '\0' refuses it.</summary>
    public Func<string, int, char, char>? Check { get; set; }

    public void SetText(string text)
    {
        Text = Shorten(text, MostCharacters == 0 ? int.MaxValue : MostCharacters);
        MoveTo(Text.Length, selecting: false);
    }

    /// <summary>Replaces the selection by as much as is allowed.</summary>
    public void Insert(string typed)
    {
        Delete(First, Last);
        foreach (char character in typed)
        {
            int needed = char.IsHighSurrogate(character) ? 2 : 1;
            if (MostCharacters > 0 && Text.Length + needed > MostCharacters) return;
            char allowed = char.IsControl(character) ? '\0' : Check?.Invoke(Text, Caret, character) ?? character;
            if (allowed == '\0') continue;
            Text = Text.Insert(Caret, allowed.ToString());
            MoveTo(Caret + 1, selecting: false);
        }
    }

    /// <summary>Replaces the selection by letters that are selected in their turn, as they may still change.</summary>
    public void Compose(string letters)
    {
        if (letters.Length == 0 && !IsComposing) return; // those are written already
        int first = First;
        Insert(letters);
        (Start, IsComposing) = (first, letters.Length > 0);
    }

    /// <summary>Deletes the selection, or else from the caret to the next letter or word.</summary>
    public void Delete(int direction, bool word)
    {
        if (First != Last) Delete(First, Last);
        else Delete(Math.Min(Caret, Next(direction, word)), Math.Max(Caret, Next(direction, word)));
    }

    /// <summary>To the next letter or word; without selecting, a selection only ends.</summary>
    public void Step(int direction, bool word, bool selecting)
    {
        if (First != Last && !selecting && !word) MoveTo(direction < 0 ? First : Last, selecting: false);
        else MoveTo(Next(direction, word), selecting);
    }

    public void MoveTo(int place, bool selecting)
    {
        IsComposing = false;
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selecting) Start = Caret;
    }

    public void SelectAll() => (Start, Caret) = (0, Text.Length);

    public void SelectWord()
    {
        Start = Caret;
        while (Start > 0 && !char.IsWhiteSpace(Text[Start - 1])) Start--;
        while (Caret < Text.Length && !char.IsWhiteSpace(Text[Caret])) Caret++;
    }

    private int Next(int direction, bool word)
    {
        if (word) return NextWord(direction);
        if (direction > 0) return Caret < Text.Length ? Caret + StringInfo.GetNextTextElementLength(Text, Caret) : Caret;
        int place = 0;
        while (place < Caret && place + StringInfo.GetNextTextElementLength(Text, place) is var next && next < Caret) place = next;
        return place;
    }

    /// <summary>Behind the word to the right, or in front of the one to the left.</summary>
    private int NextWord(int direction)
    {
        int place = Caret;
        while (Inside() && char.IsWhiteSpace(Ahead())) place += direction;
        while (Inside() && !char.IsWhiteSpace(Ahead())) place += direction;
        return place;

        bool Inside() => direction > 0 ? place < Text.Length : place > 0;
        char Ahead() => Text[direction > 0 ? place : place - 1];
    }

    private void Delete(int from, int to)
    {
        Text = Text.Remove(from, to - from);
        MoveTo(from, selecting: false);
    }

    private static string Shorten(string text, int most)
    {
        if (text.Length <= most) return text;
        int length = 0;
        while (length + StringInfo.GetNextTextElementLength(text, length) is var next && next <= most) length = next;
        return text[..length];
    }
}
