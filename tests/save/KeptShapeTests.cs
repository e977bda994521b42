namespace HollowHunt.Tests;

/// <summary>Whoever saves in another body goes on as himself, and whoever saves on a beast's back sits there again.</summary>
public class KeptShapeTests : KeptGame
{
    protected override Capability[] Abilities =>
        [new Carrying(), new CloseCombat(), new FireWeapons(), new MeleeWeapons(), new Driving(), new Riding(), new HoundShape(), new SavedGames()];

    protected override string Everything
    {
        get
        {
            var who = Player.mainPlayerController;
            return $"{Loaded}\nBody: {who.capsule.Height:0.00} high, {(who.animator.Skeleton.IsHuman ? "human" : "a beast's")}, "
                + $"{(who.driving ? "carried" : "on his feet")}, shown: {who.characterMeshGameObject is { Active: true }}";
        }
    }

    [Fact]
    public void Whoever_falls_to_his_death_goes_on_on_the_ground_below()
    {
        Settle();
        Player.Transform.Position = new(0, 60, -6);
        Run(.5f);
        SaveIn(1);
        Load(1);
        Assert.True(Player.mainPlayerController.playerOnGround);
        Assert.Equal(Player.mainHealth.maxHealthAmount, Player.mainHealth.healthAmount);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void He_is_found_again_as_himself(bool rides)
    {
        Settle();
        string himself = Everything;
        if (rides)
        {
            var hound = Scenes.FindAll<wolfCharacterController>()[0].SceneObject;
            hound.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(Player.SceneObject);
            RunUntil(() => Player.mainPlayerController.driving, 8);
        }
        else Player.mainCustomCharacterControllerManager.toggleCustomCharacterController("Hound");
        Run(1);
        Assert.NotEqual(himself, Everything);
        SaveIn(1);
        Load(1);
        Settle();
        if (rides)
        {
            Assert.True(Player.mainPlayerController.driving);
            Player.mainPlayerController.leaveVehicle();
            Settle();
        }
        Assert.Equal(himself, Everything);
        var from = Player.Transform.Position;
        Devices.Press(KeyCode.W);
        Run(1);
        Devices.Release(KeyCode.W);
        Assert.InRange(Vector3.Distance(from, Player.Transform.Position), 1, 8);
    }
}
