namespace HollowHunt.Tests;

public class PosingTests : SceneTest
{
    [Fact]
    public void Who_is_on_a_picture_waves_when_time_goes_on()
    {
        foreach (var part in Yard.Build(new Photography(), new SlowMotion(), new Guide())) Add(part);
        Run(1);
        Play("at -9.5 0 9.5 270\n wait 1\n key F9\n wait .3\n key Mouse0\n wait .3\n key F9\n wait .8");
        var sitters = Scenes.FindAll<Sitter>();
        Assert.Equal(2, sitters.Count);
        Assert.All(sitters, static one =>
        {
            var body = one.Get<Animator>();
            Assert.True(body.CurrentState(body.LayerIndex("Meanwhile")).Is(Clips.Welcome.Name), $"{one.Name} doesn't wave");
        });
    }

    [Fact]
    public void A_picture_can_be_drawn_near_and_his_own_view_is_as_wide_as_before()
    {
        foreach (var part in Yard.Build(new Photography(), new SlowMotion(), new Guide())) Add(part);
        Run(1);
        float wide = Camera.Main.FieldOfView;
        Play("wheel 1\n wait .3\n key F9\n wait .5\n key X\n wait .1\n key X\n wait .1\n wheel 1\n wait .2");
        Assert.InRange(Camera.Main.FieldOfView, wide - 13, wide - 11);

        Play("key F9\n wait 1.5");
        Assert.Equal(wide, Camera.Main.FieldOfView, .5f);
    }

    [Fact]
    public void The_loose_picture_hangs_where_he_looks()
    {
        foreach (var part in Yard.Build(new Photography(), new SlowMotion(), new Guide())) Add(part);
        Run(1);
        var loose = Scenes.Find<LooseFrame>().Transform;
        foreach (float aside in (float[])[.5f, -.4f])
        {
            var (wall, ahead) = (loose.Parent.Position, -loose.Parent.Forward);
            var (stand, aim) = (wall + ahead * 1.5f, wall + loose.Parent.Right * aside + new Vector3(0, 1.7f, 0));
            Play(FormattableString.Invariant($"at {stand.X} 0 {stand.Z} {loose.Parent.Angles.Y}\n wait .3\n look {aim.X} {aim.Y} {aim.Z}\n key E\n wait 1.5"));
            Assert.InRange(Vector3.Distance(loose.Position, aim), .05f, .25f);
            Assert.True(Vector3.Dot(loose.Forward, ahead) > .99f, "its back is seen");
        }
    }
}
