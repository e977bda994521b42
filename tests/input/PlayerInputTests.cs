using static Qorvel.inputManager;

namespace HollowHunt.Tests;

/// <summary>The game's own player on open ground, steered by whatever the devices tell.</summary>
public class PlayerInputTests : SceneTest
{
    readonly List<string> story = [];
    playerController body;
    playerInputManager player;
    inputManager table;
    gameManager game;

    public PlayerInputTests() => Begin();

    void Begin()
    {
        body = new();
        var character = PlayerTemplate.Make(body);
        player = body.playerInput;
        foreach (var action in player.multiAxesList.SelectMany(g => g.axes)) action.buttonEvent.AddListener(() => story.Add($"{action.Name} {action.buttonPressType}"));
        game = new();

        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(new("Game") { game });
        Add(character);
        Add(new("Players") { new playerCharactersManager() });
        table = Add(Controls.Manager()).Get<inputManager>();
        // what leads into a scene does nothing there yet
        Devices.Press(KeyCode.E);
        Run(.2f);
        Devices.Release(KeyCode.E);
        Run(.3f);
        AssertStory("");
    }

    void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    static void Tap(KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Devices.Release(key);
        RunFrame();
    }

    static void Tap(int gamepad, GamepadButton button)
    {
        Devices.Press(gamepad, button);
        RunFrame();
        Devices.Release(gamepad, button);
        RunFrame();
    }

    [Fact]
    public void Keys_and_mouse_steer()
    {
        Devices.Press(KeyCode.W);
        Devices.MoveMouse(new(20, -10));
        RunFrame();
        Assert.Equal((Vector2.UnitY, new(1, -.5f)), (player.getPlayerRawMovementAxis(), player.getPlayerMouseAxis()));
        Run(1);
        Assert.Equal((Vector2.UnitY, default), (player.getPlayerMovementAxis(), player.getPlayerMouseAxis()));
        Assert.True(body.Transform.Position.Z > 1, $"{body.Transform.Position}");
    }

    [Fact]
    public void Keys_reach_the_operations_once_and_in_order()
    {
        Devices.Press(KeyCode.Space);
        Devices.Press(KeyCode.C);
        RunFrame();
        AssertStory("Crouch getKeyDown, Jump getKeyDown");
        RunFrame();
        AssertStory("");
        Devices.Release(KeyCode.Space);
        RunFrame();
        AssertStory("Jump getKeyUp");
    }
}
