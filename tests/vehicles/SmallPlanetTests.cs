/*
 * Drives a kart round a small sphere with the W key, saves and loads on its underside, and then
 * drops it back to flat ground. The static properties look up the kart and the sphere afresh at
 * each use, so the checks after a load read what is in the scene then. AssertDrivesOnIt serves
 * both before the save and after the load.
 */
namespace HollowHunt.Tests;

/// <summary>A kart goes up to the planet, round it, and back, also after a game that was saved there.</summary>
public class SmallPlanetTests : KeptGame
{
    protected override Capability[] Abilities =>
        [new Carrying(), new Driving(), new FireWeapons(), new MeleeWeapons(), new SavedGames(), new WallWalking()];
    protected override string Everything => "";
    protected override SceneObject[] Place() => [.. Yard.Build([.. Abilities, new SmallPlanet()])];

    static vehicleHUDManager Kart => Scenes.Find<vehicleHUDManager>();
    static Vector3 Middle => Scenes.FindAll<SphereCollider>().Find(static ball => ball.Tag == "sphere").Transform.Position;
    static Vector3 Outwards => Kart.Transform.Position - Middle;

    static void AssertDrivesOnIt()
    {
        Assert.True(Player.mainPlayerController.driving);
        // The kart has to stay between 7.6 and 8.4 from the middle, with its roof within 12
        // degrees of straight outwards.
        Assert.Equal(8, Outwards.Length(), .4f);
        Assert.InRange(Vector3.Angle(Outwards, Kart.Transform.Up), 0, 12);
    }

    [Fact]
    public void One_drives_all_round_it_and_falls_back_to_the_earth()
    {
        Player.Transform.Position = Kart.Transform.Position + Kart.Transform.Right * -1.5f;
        mainRiderSystem.Of(Kart.SceneObject).Get<riderSeats>().setDriverExternally(Player.SceneObject);
        RunUntil(() => Player.mainPlayerController.driving, 8);
        Run(1.5f);
        Devices.Press(KeyCode.W);
        Run(5);
        float lowest = 0, highest = 0;
        for (int i = 0; i < 12; i++)
        {
            Run(1);
            AssertDrivesOnIt();
            (lowest, highest) = (MathF.Min(lowest, Outwards.Y), MathF.Max(highest, Outwards.Y));
        }
        // Of about 8 either way, 6.5 up and 6.5 down are only reached by going over the top and
        // under the bottom.
        Assert.True(lowest < -6.5f && highest > 6.5f, $"{lowest} {highest}");
        // Braking starts on the underside, so an upright kart cannot pass for a restored one.
        RunUntil(() => Outwards.Y < -5, 20);
        Devices.Release(KeyCode.W);
        Devices.Press(KeyCode.Space);
        Run(1.5f);
        SaveIn(1);
        Devices.Release(KeyCode.Space);
        Load(1);
        Run(1);
        AssertDrivesOnIt();

        Tap(KeyCode.B);
        Run(4);
        Assert.InRange(Kart.Transform.Position.Y, -.3f, .3f);
        Assert.True(Kart.Transform.Up.Y > .98f && Player.mainPlayerController.driving);
    }
}
