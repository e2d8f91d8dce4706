namespace Engine.Widgets;

/// <summary>Calls <see cref="Layout.Element.Clicked"/> when it is pressed and released, unless it is disabled.</summary>
public class Button : Control;
