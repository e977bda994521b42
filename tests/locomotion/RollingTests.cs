namespace HollowHunt.Tests;

/// <summary>Falls that end in a roll, or don't.</summary>
public class RollingTests : SceneTest
{
    playerController who;
    bool rolled;

    void Begin()
    {
        Rolling way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way)) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
    }

    /// <summary>From the terrace, pressing C so many seconds after the first step, several times if there are more.</summary>
    float HealthAfterLeap(params float[] presses)
    {
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        var (spot, yaw) = Trail.Spot(Stretch.Drop);
        var at = corner.ToWorldPoint(spot);
        who.Get<health>().healthAmount = 100;
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .6\n down W"));
        float passed = 0;
        foreach (float press in presses)
        {
            Run(press - passed);
            Tap(KeyCode.C);
            passed = press + .1f;
        }
        RunUntil(() => Rolls() || who.playerOnGround && who.Transform.Position.Y < 1, 4);
        Run(.1f);
        rolled = Rolls();
        Run(1.3f);
        Devices.Release(KeyCode.W);
        Run(.4f);
        Assert.True(who.canMove && !who.checkFallStatePaused && who.Transform.Up.Same(Vector3.UnitY));
        return who.Get<health>().healthAmount;

        bool Rolls() => who.animator.CurrentState().Name == Clips.RollOffFall.Name;
    }

    [Fact]
    public void Only_who_rolls_just_before_the_ground_isnt_hurt()
    {
        Begin();
        float hurt = HealthAfterLeap();
        Assert.InRange(hurt, 30, 80);
        Assert.Equal(100, HealthAfterLeap(1.85f));
        Assert.Equal(hurt, HealthAfterLeap(1.2f), 8f);
        // whoever is seen to roll isn't hurt, however early he was
        for (float press = 1.5f; press < 1.85f; press += .05f)
            Assert.True(HealthAfterLeap(press) == 100 == rolled, $"{press}: rolled {rolled}, and has {who.Get<health>().healthAmount}");
        // pressing all the time is no way to be in time
        Assert.True(HealthAfterLeap(1.6f, 1.8f) < 90);
    }
}
