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
}
