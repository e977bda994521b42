namespace HollowHunt.Tests;

/// <summary>A scene with the game's own player and its input, which tells what the player was asked to do.</summary>
public abstract class PlayerOnGround : SceneTest
{
    protected readonly List<string> story = [];
    protected playerController body;
    protected playerInputManager player;
    protected inputManager table;
    protected gameManager game;
    protected SceneObject keys;
    /// <summary>Some scenes keep their keys in a file of their own.</summary>
    protected string keyFile = "Input File";
    protected Capability[] moreKeys = [];

    protected PlayerOnGround() => Begin();

    protected void Begin()
    {
        body = new();
        var character = PlayerTemplate.Make(body);
        player = body.playerInput;
        // whoever holds a jump may float, which is asked in every frame
        foreach (var action in player.multiAxesList.SelectMany(g => g.axes).Where(a => (a.Name, a.buttonPressType) != ("Jump", inputManager.buttonType.getKey)))
            action.buttonEvent.AddListener(() => story.Add($"{action.Name} {action.buttonPressType}"));
        game = new() { saveInputFileName = keyFile, defaultInputSaveFileName = $"Default {keyFile}" };
        keys = KeyMenu.Make(player);

        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(new("Game") { game });
        Add(Pieces.Screen("Menu", 1, keys)).Active = false;
        Add(character);
        Add(new("Players") { new playerCharactersManager() });
        table = Add(Controls.Manager(moreKeys)).Get<inputManager>();
        // what leads into a scene does nothing there yet
        Devices.Press(KeyCode.E);
        Run(.2f);
        Devices.Release(KeyCode.E);
        Run(.3f);
        AssertStory("");
    }

    protected void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    protected static void Tap(int gamepad, GamepadButton button)
    {
        Devices.Press(gamepad, button);
        RunFrame();
        Devices.Release(gamepad, button);
        RunFrame();
    }
}
