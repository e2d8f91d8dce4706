namespace Engine.Machine;

/// <summary>What the program was started with. Both texts come from outside, and may be anything or empty.</summary>
public sealed record Launch(string Link = "", string ReminderData = "");
