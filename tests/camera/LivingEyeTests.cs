namespace HollowHunt.Tests;

public class LivingEyeTests : SceneTest
{
    /// <summary>How far the eye goes up and down, and how many degrees the view rolls, on feet that go at such a pace.</summary>
    static (float Rise, float Roll) Feel(float pace, bool sprints, float chosen)
    {
        Settings.Sway = chosen;
        playerController who = new();
        var player = Add(PlayerTemplate.Make(who));
        who.setWalkSpeedValue(pace);
        Run(.5f);
        who.playerInput.overrideInputValues(0, 1, true);
        if (sprints) who.setRunnningState(true);
        Run(1.5f);
        var eye = player.GetBelow<Camera>().Transform;
        float low = 9, high = -9, left = 9, right = -9;
        for (int i = 0; i < 70; i++)
        {
            RunFrame();
            float height = eye.Position.Y - who.Transform.Position.Y, roll = MathF.Asin(eye.Right.Y) * Maths.Degrees;
            (low, high) = (MathF.Min(low, height), MathF.Max(high, height));
            (left, right) = (MathF.Min(left, roll), MathF.Max(right, roll));
        }
        player.DestroyNow();
        return (high - low, right - left);
    }

    [Fact]
    public void Steps_are_felt_by_how_fast_one_goes_and_by_what_one_has_chosen()
    {
        Add(new("Floor") { new BoxCollider { Size = new(200, 1, 200), Center = new(0, -.5f, 0) } });
        var walk = Feel(.5f, false, 1);
        var jog = Feel(1, false, 1);
        var sprint = Feel(1, true, 1);
        var still = Feel(1, true, 0);
        Assert.InRange(walk.Rise, .015f, .035f);
        Assert.InRange(sprint.Rise, .04f, .07f);
        Assert.InRange(sprint.Roll, .6f, 1.6f);
        Assert.InRange(still.Rise, 0, .006f);
    }

    [Fact]
    public void Whoever_runs_up_to_a_wall_looks_at_what_hangs_there_and_not_into_it()
    {
        Add(new("Floor") { new BoxCollider { Size = new(200, 1, 200), Center = new(0, -.5f, 0) } });
        Add(new("Wall") { new BoxCollider { Size = new(9, 3, 1), Center = new(0, 1.5f, 2.5f) } });
        playerController who = new();
        var player = Add(PlayerTemplate.Make(who));
        Run(.5f);
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1.5f);
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.5f);
        Assert.InRange(2 - player.GetBelow<Camera>().Transform.Position.Z, .2f, .3f);
    }
}
