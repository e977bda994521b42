/*
 * Changes the player's body, seat, surroundings or load, saves in the middle of it, and checks
 * that he goes on in that state. Everything adds the body and the view to the weapons told by
 * Loaded. The main test takes this text as himself and as changed, expects the second after
 * loading, and the first once he has changed back. The others check a fall, the air left under
 * water and a crate in his hands.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever saves in another body goes on in it, and whoever saves on a beast's back sits there again.</summary>
public class KeptShapeTests : KeptGame
{
    protected override Capability[] Abilities =>
    [
        new Carrying(), new CloseCombat(), new FireWeapons(), new MeleeWeapons(), new Driving(), new Riding(), new HoundShape(), new BallShape(),
        new PaperPeople(), new Swimming(), new SavedGames(),
    ];

    protected override string Everything
    {
        get
        {
            var who = Player.mainPlayerController;
            // The mesh counts as shown only if it exists and is active, so a missing one reads as
            // not shown.
            return $"{Loaded}\nBody: {who.capsule.Height:0.00} high, {(who.animator.Skeleton.IsHuman ? "human" : "a beast's")}, "
                + $"{(who.driving ? "carried" : "on his feet")}, shown: {who.characterMeshGameObject is { Active: true }}, "
                + $"flat: {who.Get<spriteAnimatorSystem>().spriteAnimatorActive}, has at hand: {Player.mainPlayerStatesManager.getCurrentPlayersModeName()}, "
                + $"seen from behind: {!Player.mainPlayerCamera.fullBodyAwarenessActive}";
        }
    }

    [Fact]
    public void Whoever_falls_to_his_death_goes_on_on_the_ground_below()
    {
        Settle();
        Player.Transform.Position = new(0, 60, -6);
        // Half a second from that height leaves him in the air when the game is saved.
        Run(.5f);
        SaveIn(1);
        Load(1);
        Assert.True(Player.mainPlayerController.playerOnGround);
        Assert.Equal(Player.mainHealth.maxHealthAmount, Player.mainHealth.healthAmount);
    }

    [Fact]
    public void Nobody_has_more_air_under_water_by_loading_a_game()
    {
        Settle();
        // in the lake
        Player.Transform.Position = new(5, -1.9f, -30);
        Run(.5f);
        Devices.Press(KeyCode.C);
        Run(10);
        float left = Player.mainOxygenSystem.oxygenAmount;
        Assert.InRange(left, 15, 30);
        SaveIn(1);
        // Loads without Settle, which waits at least two seconds. Under water he would use up air
        // in that time and blur the comparison.
        Saves.loadGameBySlotIndex(1);
        Run(.2f);
        Assert.InRange(Player.mainOxygenSystem.oxygenAmount, left - 1, left + 2);
    }

    /// <summary>
    /// Paper is tried twice, the second time after V was tapped to change the view.
    /// </summary>
    [Theory, InlineData("hound"), InlineData("ball"), InlineData("paper"), InlineData("rider"), InlineData("paper", true), InlineData("fists")]
    public void He_is_found_again_as_what_he_was_and_can_be_himself(string shape, bool throughHisEyes = false)
    {
        Settle();
        if (throughHisEyes) Tap(KeyCode.V);
        // Taken after the change of view, so that changing back is compared with the same view.
        string himself = Everything;
        if (shape == "rider")
        {
            var hound = Scenes.FindAll<wolfCharacterController>()[0].SceneObject;
            hound.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(Player.SceneObject);
            RunUntil(() => Player.mainPlayerController.driving, 8);
        }
        else Tap(TurnsBy(shape));
        Run(1);
        string changed = Everything;
        // Makes sure he did change. Otherwise the comparison after loading would prove nothing.
        Assert.NotEqual(himself, changed);
        SaveIn(1);
        Load(1);
        Settle();
        Assert.Equal(changed, Everything);
        if (shape == "rider") Player.mainPlayerController.leaveVehicle();
        else Tap(TurnsBy(shape));
        Settle();
        Assert.Equal(himself, Everything);
        var from = Player.Transform.Position;
        Devices.Press(KeyCode.W);
        Run(1);
        Devices.Release(KeyCode.W);
        // At least 1 shows that he can walk again, and at most 8 that he isn't flung away.
        Assert.InRange(Vector3.Distance(from, Player.Transform.Position), 1, 8);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_he_carries_in_both_hands_is_in_them_again(bool savedWithCommas)
    {
        Settle();
        var hands = Player.mainGrabObjects;
        var crate = Scenes.FindAll<grabPhysicalObjectSystem>().Find(static thing => thing.Name == Crate.Thing.Name);
        Player.Transform.Position = crate.Transform.Position - Vector3.UnitZ;
        hands.grabPhysicalObjectExternally(crate.SceneObject);
        Run(1);
        Assert.Equal(crate.SceneObject, hands.objectHeld);
        // Writes the save with the FormerID of all kept elements, so that loading has to cope with
        // those as well.
        if (savedWithCommas) foreach (var kept in Scenes.FindAll<keptElement>()) kept.elementID = kept.FormerID;
        SaveIn(1);
        Load(1);
        Settle();
        // Compared by name, since the crate found after loading need not be the same object as
        // before.
        Assert.Equal(Crate.Thing.Name, Player.mainGrabObjects.objectHeld?.Name);
        Player.mainGrabObjects.dropObject();
        // Saves again in the same slot with empty hands: the crate from the earlier save must not
        // return to them.
        SaveIn(1);
        Load(1);
        Settle();
        Assert.Null(Player.mainGrabObjects.objectHeld);
    }

    /// <summary>
    /// The hound has no case of its own and falls to the last one, as would any unknown name. The
    /// rider doesn't come here, because he mounts and leaves by other calls.
    /// </summary>
    static KeyCode TurnsBy(string shape) =>
        shape switch { "ball" => KeyCode.F7, "paper" => KeyCode.O, "fists" => KeyCode.Quote, _ => KeyCode.RightControl };
}
