/*
 * Walks a player over different grounds and checks the sounds, the noise and the prints of the
 * steps. Start builds the scene around the shared player field and must run before any input is
 * given, because it adds the player and gives it 1.1 s to settle. Tests then override the input,
 * let frames pass, and look at the monster, the mixer or the scene.
 */
namespace HollowHunt.Tests;

public class StepTests : SceneTest
{
    readonly playerController player = new();

    void Start(Ground ground = Ground.Concrete)
    {
        Add(new("Factions") { Factions.Make() });
        // The surface goes on the ground's first child, under the name of the enum value, which is
        // the text that the step sounds are matched by.
        Hunter.AddGround().Transform.Children[0].SceneObject.Add(new footStepSurfaceSystem { surfaceName = ground.ToString() });
        Add(PlayerTemplate.Make(player));
        Run(1.1f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_monster_hears_a_player_who_runs_behind_its_back_but_none_who_sneaks(bool runs)
    {
        var (monster, who) = AiTemplate.Make(Porter.Creature);
        var body = who.Transform;
        body.Position = new(0, 0, 7);
        Start();
        Add(monster);
        Run(.5f);
        // Sideways input keeps the player behind the monster's back without bringing it nearer, so
        // hearing is what is tested.
        player.playerInput.overrideInputValues(1, 0, true);
        Run(.1f);
        if (runs) player.inputStartToRun();
        else player.inputCrouch();
        Run(2);
        Assert.Equal(runs, body.Get<findObjectivesSystem>().checkingNoiseActive);
    }

    [Theory, InlineData(Ground.Metal), InlineData(Ground.Water)]
    public void Each_step_sounds_like_the_ground_it_meets(Ground ground)
    {
        Start(ground);
        player.playerInput.overrideInputValues(0, 1, true);
        int heard = 0;
        // The count from the end of the last frame is compared with the new one, so a rise counts
        // as one step however many voices began in that frame.
        for (int frame = 0, before = Mixer.VoiceCount; frame < 180; frame++, before = Mixer.VoiceCount)
        {
            RunFrame();
            if (Mixer.VoiceCount > before) heard++;
        }
        Assert.InRange(heard, 5, 12);
        Assert.Equal($"step on {ground}", player.stepManager.getSound(default, Scenes.FindObject("Wall"), footStep.footType.left).clip.Name);
    }

    [Theory, InlineData(Ground.Snow, true), InlineData(Ground.Wood, false)]
    public void Feet_leave_prints_in_snow_beside_each_other_until_it_has_snowed_again(Ground ground, bool leaves)
    {
        Start(ground);
        player.playerInput.overrideInputValues(0, 1, true);
        Run(3);
        player.playerInput.overrideInputValues(0, 0, true);
        List<Transform> prints = [.. Scenes.FindAll<fadeObject>().Select(print => print.Transform)];
        Assert.Equal(leaves, prints.Count > 4);
        Assert.All(prints, print => Assert.True(print.Forward.Z > .8f && MathF.Abs(print.Position.Y) < .05f));
        // The player walks along z near x = 0, so left and right feet show as prints on either
        // side, more than .04 m from the middle.
        Assert.Equal(leaves, prints.Exists(print => print.Position.X < -.04f) && prints.Exists(print => print.Position.X > .04f));
        Run(51);
        Assert.Empty(Scenes.FindAll<fadeObject>());
    }

    [Fact]
    public void Open_ground_sounds_like_what_lies_under_the_foot()
    {
        Start(Ground.Metal);
        var steps = player.stepManager;
        var meadow = Add(new("Meadow")
        {
            new Terrain { Size = new(20, 10), Layers = [new float[,] { { 1 }, { .2f } }, new float[,] { { 0 }, { .8f } }] },
            new footStepSurfaceSystem { surfaceName = "Metal" }
        });
        string At(float x) => steps.getSound(new(x, 0, 5), meadow, footStep.footType.left).clip.Name;
        Assert.Equal(("step on Metal", "step on Metal"), (At(5), At(15)));
        var water = Array.Find(steps.footSteps, s => s.Name == "Water");
        (water.checkTerrain, water.terrainTextureIndex) = (true, 1);
        Assert.Equal(("step on Metal", "step on Water"), (At(5), At(15)));
    }
}
