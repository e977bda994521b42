namespace HollowHunt.Tests;

/// <summary>A thing that a character drives listens to its driver.</summary>
public class DrivenThingTests : PlayerOnGround
{
    readonly inputActionManager cart = new()
    {
        useAxisAsVerticalMovementInput = false, multiAxesList = [new() { axesName = "Walking", axes = [Action("Jump"), Action("Crouch")] }],
    };

    int honks;

    static ActionCaller.Axes Action(string name) => new() { Name = name, buttonPressType = inputManager.buttonType.getKeyDown };

    public DrivenThingTests()
    {
        Add(new("Cart") { cart });
        cart.updateMultiAxesList();
        cart.updateAxesList(0);
        cart.multiAxesList[0].axes[0].buttonEvent.AddListener(() => honks++);
        RunFrame();
    }

    [Fact]
    public void It_answers_to_its_driver_alone_and_only_while_driven()
    {
        Tap(KeyCode.Space);
        Assert.Equal(0, honks);

        cart.enableOrDisableInput(true, player.SceneObject);
        Assert.Equal("Space", cart.multiAxesList[0].axes[0].keyButton);
        Devices.Press(KeyCode.D);
        Tap(KeyCode.Space);
        Run(.5f);
        Assert.Equal((1, Vector2.UnitX), (honks, cart.getPlayerMovementAxis()));

        player.setUsingPlayerMenuState(true);
        Tap(KeyCode.Space);
        Assert.Equal((1, default), (honks, cart.getPlayerMovementAxis()));

        player.setUsingPlayerMenuState(false);
        cart.enableOrDisableInput(false, player.SceneObject);
        Tap(KeyCode.Space);
        Assert.Equal((1, default), (honks, cart.getPlayerMovementAxis()));

        cart.overrideInputValues(new(.5f, 1), 0, 0, true);
        Assert.Equal(new(.5f, 1), cart.getPlayerMovementAxis());
    }

    [Fact]
    public void Of_two_held_directions_the_later_one_counts()
    {
        cart.enableOrDisableInput(true, player.SceneObject);
        cart.setPositiveVerticalMovementAxisValue(1);
        Run(.1f);
        Assert.InRange(cart.getPlayerMovementAxis().Y, .4f, .6f);
        Run(.2f);
        Assert.Equal(1, cart.getPlayerMovementAxis().Y);

        cart.setNegativeVerticalMovementAxisValue(-1);
        Run(.5f);
        Assert.Equal(-1, cart.getPlayerRawMovementAxis().Y);
        cart.setNegativeVerticalMovementAxisValue(0);
        Run(.5f);
        Assert.Equal(1, cart.getPlayerMovementAxis().Y);
        cart.setPositiveVerticalMovementAxisValue(0);
        Run(.5f);
        Assert.Equal(0, cart.getPlayerMovementAxis().Y);
    }
}
