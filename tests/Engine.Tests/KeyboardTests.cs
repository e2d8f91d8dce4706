/*
 * Sends Escape presses and releases through the window of a headless game, one frame each, and
 * reads the stage's keyboard after every frame.
 */
using Engine.Machine;

namespace Engine.Tests;

public class KeyboardTests
{
    [Fact]
    public void A_held_key_goes_down_once_and_typed_keys_stay_with_the_focus()
    {
        using var game = new HeadlessGame();
        Assert.True(Send(InputKind.KeyDown).WentDown(Key.Escape));
        Assert.False(Send(InputKind.KeyDown).WentDown(Key.Escape));
        Assert.True(game.Stage.Keyboard.IsHeld(Key.Escape));
        Assert.False(Send(InputKind.KeyUp).IsHeld(Key.Escape));

        // Escape was released just before, so this press would count as new if the focus did not
        // claim it.
        game.Stage.Keyboard.Focus = _ => true;
        Assert.False(Send(InputKind.KeyDown).WentDown(Key.Escape));

        Engine.Scene.Keyboard Send(InputKind kind)
        {
            game.Window.Send(new(kind) { Key = Key.Escape });
            return game.RunFrame().Stage.Keyboard;
        }
    }
}
