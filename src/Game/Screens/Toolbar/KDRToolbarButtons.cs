/*
 * Names the toolbar's buttons; Count must stay last, since loops end there.
 */
namespace Game.Screens;

public enum KDRToolbarButtons { Settings, MoreGames, Help, Goals, Winning, DailyChallenge, Play, Hint, Undo, AutoComplete, Count }
