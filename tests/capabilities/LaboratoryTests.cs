namespace HollowHunt.Tests;

/// <summary>Whatever somebody does to his body there, he gets it back.</summary>
public class LaboratoryTests : SceneTest
{
    readonly SceneObject player;

    public LaboratoryTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Laboratory.Recipe);
        Scenes.Load(0);
        Run(.6f);
        player = Scenes.Find<GuidedTour>().SceneObject;
    }

    [Fact]
    public void The_visor_reads_out_what_one_looks_at_and_goes_off_with_its_bearer()
    {
        var visor = player.Get<scannerSystem>();
        Play("at -7.2 0 7.6 270\nkey End\nwait .6\nlook -9 1.2 7.6\nwait 2");
        Assert.Equal((true, "SCAN COMPLETED", "Water from the lake"), (visor.scannerHUD.Active, visor.scanStatus.Text, visor.objectName.Text));

        player.Get<health>().killByButton();
        Run(.3f);
        Assert.False(visor.scannerModeIsActivated || visor.scannerHUD.Active);
    }

    [Fact]
    public void A_lent_arm_comes_back()
    {
        var arm = player.Get<Animator>().GetBone(Bone.LeftUpperArm);
        Play("at -13.5 0 13.1 270\nwait .4\nkey E\nwait .3");
        Assert.Equal(Vector3.Zero, arm.LocalScale);

        Run(8);
        Assert.Equal(Vector3.One, arm.LocalScale);
    }
}
