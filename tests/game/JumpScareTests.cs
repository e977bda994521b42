/*
 * Checks what follows when the player is caught or killed: one scare, the killer's face in full
 * view, silence before the scream, then the last chance and the result. Some tests build a bare
 * floor or a closet, some let Deaths stage a kill on a map, and others play a hunt entered through
 * HuntOnMapsTests. The FaceToFace below the killer gives the length of the silence, and looks and
 * sounds are timed by it. During a scare the main camera belongs to the killer's hierarchy, so
 * Camera.Main has to be asked for after the kill.
 */
namespace HollowHunt.Tests;

public class JumpScareTests : SceneTest
{
    [Fact]
    public void A_touch_kills_and_scares_once_and_not_before_the_peace_after_a_revival_is_over()
    {
        Add(new("Floor") { new BoxCollider { Size = new(40, 1, 40), Center = new(0, -.5f, 0) } });
        var character = PlayerTemplate.Make().Transform.Children[0].SceneObject;
        JumpScare scare = new();
        int scares = 0;
        scare.onJumpScarePlayer.AddListener(() => scares++);
        // The scare is added to the character before its parent enters the scene, so both start
        // together.
        character.Add(scare);
        Add(character.Transform.Parent.SceneObject);
        // The box reaches from .2 to 1 in front of the player's origin, so the two touch from the
        // beginning and only the peace keeps him alive.
        Add(new("Monster")
        {
            new SceneObject("Body") { Tag = "enemy", Position = new(0, 1, .6f), Parts = [new Body { IsKinematic = true }, new BoxCollider { Size = new(.8f) }] }
        });
        var life = character.Get<health>();
        RunFrame();
        life.setInvincibleStateDuration(1);
        Run(.8f);
        // After .8 of the 1 second of peace he has to be alive and no scare counted.
        Assert.Equal((false, 0), (life.dead, scares));
        // Put back to the middle, in case the contact has pushed him away. The touch then lasts on
        // past the peace, and still only one scare may be counted.
        character.Transform.Position = Vector3.Zero;
        Run(1);
        Assert.Equal((true, 1), (life.dead, scares));
    }

    [Fact]
    public void Whoever_dies_in_a_corner_hears_nothing_and_then_the_scream_of_the_killer_whose_whole_face_he_sees()
    {
        Deaths maze = new(Maze.Map);
        for (int i = 0; i < Bestiary.Monsters.Length; i++)
        {
            var creature = Bestiary.Monsters[i];
            var killer = maze.Die(maze.Spots[i], creature, i);
            Run(.1f);
            // One block is drawn and dropped, so that the next one holds only what is heard now.
            Loudness();
            float before = Loudness();
            Assert.True(before < .01f, $"{creature.Name} is heard at {before} before it screams");
            var shown = killer.Transform.Parent.SceneObject.GetBelow<FaceToFace>();
            // Goes just past the silence, to the moment at which the scream has begun and the face
            // should be in view.
            Run(shown.Silence + .12f);
            var seen = Sight.Of(shown, Camera.Main);
            Assert.True(seen is { Inside: > .99f, Free: > .9f, Lit: true }, $"{creature.Name} at {maze.Spots[i]}: {seen}");
            Assert.Equal(killer.Transform.Root, Camera.Main.Transform.Root);

            float scream = 0, breath = 0;
            // Loudness runs no frame, so the picture stands still while these 30 blocks are drawn.
            for (int tenth = 0; tenth < 30; tenth++) scream = MathF.Max(scream, Loudness());
            Run(4);
            Loudness();
            for (int tenth = 0; tenth < 40; tenth++) breath = MathF.Max(breath, Loudness());
            // The scream has to pass .3, and the breath after it has to be audible but below .2,
            // so that the two can't be taken for each other.
            Assert.True(scream > .3f && breath is > .01f and < .2f, $"{creature.Name} screams at {scream} and breathes at {breath}");
        }
    }

    [Fact]
    public void Whoever_dies_in_a_closet_sees_his_killer_in_the_dark_and_not_past_a_wall_that_is_missing()
    {
        Drawing.Painter = new Deaths.Blind();
        var block = new MeshBuilder().Box(default, Vector3.One).Build("Wall");
        List<MeshRenderer> walls = [];
        // Six boxes close a room 1.1 wide and deep and 2.1 high: the floor ends at 0, the ceiling
        // begins at 2.1 and the walls stand at .55 on each side. There is hardly space for a
        // killer and a camera in it.
        foreach (var (at, size) in (ReadOnlySpan<(Vector3, Vector3)>)[(new(0, -.5f, 0), new(1.3f, 1, 1.3f)), (new(0, 2.6f, 0), new(1.3f, 1, 1.3f)),
            (new(-.6f, 1, 0), new(.1f, 2.2f, 1.3f)), (new(.6f, 1, 0), new(.1f, 2.2f, 1.3f)), (new(0, 1, -.6f), new(1.3f, 2.2f, .1f)),
            (new(0, 1, .6f), new(1.3f, 2.2f, .1f))])
        {
            walls.Add(new() { Mesh = block, Material = new() });
            Add(new("Wall") { Position = at, Scale = size, Parts = [walls[^1], new BoxCollider()] });
        }
        // The sign hangs outside, beyond the wall at .6. It would show if a wall were merely left
        // out of the picture.
        Add(new("Sign") { Position = new(0, 1.5f, 3), Parts = [new WorldText { Text = "OPEN" }] });
        playerController player = new();
        JumpScare scare = new();
        var survivor = PlayerTemplate.Make(player);
        player.SceneObject.Add(scare);
        Add(survivor);
        foreach (var creature in (Creature[])[Porter.Creature, Tallow.Creature, Underfoot.Creature])
        {
            var (killer, who) = HollowHunt.Hunter.Make(creature);
            // The killer stands .2 in front of the player and is turned round to face him.
            who.Transform.SetPose(new(0, 0, .2f), Quaternion.Euler(0, 180, 0));
            Add(killer);
            RunFrame();
            scare.DoJumpscare(who, killer);
            RunFrame();
            var shown = killer.GetBelow<FaceToFace>();
            Run(shown.Silence + .4f);
            var seen = Sight.Of(shown, Camera.Main);
            Assert.True(seen is { Inside: > .99f, Free: > .9f, Lit: true }, $"{creature.Name}: {seen}");
            // During the scare each wall has to be hidden from some camera. After ResetCamera none
            // may be, or the next creature would begin with walls already hidden.
            Assert.DoesNotContain(walls, static wall => wall.HiddenFrom == null);
            foreach (var words in Interface.Drawings) Assert.False(words.Space == CanvasSpace.World && words.IsShownTo(Camera.Main));
            scare.ResetCamera();
            RunFrame();
            Assert.DoesNotContain(walls, static wall => wall.HiddenFrom != null);
            killer.Destroy();
        }
    }

    [Fact]
    public void The_face_that_somebody_looks_at_only_gets_larger_from_the_touch_to_the_scream()
    {
        Deaths hall = new(Waterworks.Map);
        float before = 0;
        List<string> smaller = [];
        // Deaths calls this with the killer while the death is being staged, and the size at that
        // moment is what the later ones are held against.
        hall.Watches = killer => before = SizeOf(killer);
        for (int i = 0; i < Bestiary.Monsters.Length; i++)
        {
            if (hall.Die(hall.Middle, Bestiary.Monsters[i], i) is not { } killer) continue;

            // The face may shrink to .9 of its first size at most and has to end at 1.1 of it or
            // more, both capped by Fills. From .3 it may not fall below .27 and has to reach .33;
            // from .8 the limits are .486 and .54.
            float least = SizeOf(killer);
            for (int frame = 0; frame < (Rhythm.Gasp + .2f) * 60; frame++)
            {
                RunFrame();
                least = MathF.Min(least, SizeOf(killer));
            }
            // one that was larger than the picture is to be seen whole
            if (least < MathF.Min(before, Fills) * .9f || SizeOf(killer) < MathF.Min(before * 1.1f, Fills))
                smaller.Add($"{Bestiary.Monsters[i].Name}: {before:0.00} before, then {least:0.00}, at last {SizeOf(killer):0.00}");
        }
        Assert.Empty(smaller);
    }

    /// <summary>The share of a picture's height that a face takes at least which fills it and is still seen whole.</summary>
    const float Fills = .54f;

    /// <summary>
    /// Measures the body that is seen, which Guise.Seen finds for the killer, through the main
    /// camera.
    /// </summary>
    static float SizeOf(playerController killer) =>
        Sight.SizeOf(Guise.Seen(killer.SceneObject), killer.Transform.Parent.SceneObject.GetBelow<FaceToFace>().Face, Camera.Main);

    [Fact]
    public void A_face_that_has_been_known_for_a_moment_moves_before_the_last_thing_comes()
    {
        Scenes.BuildList.Add(EveryScene.Complete(Meetings.Kills));
        Scenes.Load(Scenes.BuildList.Count - 1);
        List<string> still = [];
        foreach (var creature in Bestiary.Monsters)
            foreach (var kill in creature.Kills)
            {
                FaceToFace shown = null;
                // The condition also stores what it finds, so shown is the right face once the
                // wait is over. A silence above 0 is asked for, because the next line is timed by
                // it.
                RunUntil(() => (shown = Scenes.FindAll<FaceToFace>().Find(face => face.Kill == kill && face.Silence > 0)) != null, 2);
                Run(shown.Silence + .42f);
                var before = Edges(shown);
                Run(.32f);
                // Takes the edge that moved furthest and divides by the distance between the upper
                // and the lower edge, so a small face isn't held to be still. With those .5 apart,
                // a move of .04 gives .08 and counts as still.
                float moved = before.Zip(Edges(shown), Vector3.Distance).Max() / Vector3.Distance(before[0], before[1]);
                if (moved < .1f) still.Add($"{creature.Name} moves by {moved} of its face when it kills by {kill.State}");
            }
        Assert.Empty(still);
    }

    /// <summary>Where the ends of a face are in the picture.</summary>
    static Vector3[] Edges(FaceToFace shown)
    {
        // A kill may show something else than the creature's usual face, and then that is
        // measured.
        var (face, eye) = (shown.Kill.Shows ?? shown.creature.Face, shown.eye);
        var bone = Guise.Seen(shown.animator.SceneObject).GetBone(face.Bone);
        // The first two points have to stay the upper and the lower edge, because the caller
        // measures the face by them. Depth is set to 0, so only movement across the picture
        // counts.
        return [.. new[] { new Vector3(0, .4f, 0), new(0, -.4f, 0), new(.3f, 0, 0), new(-.3f, 0, 0) }
            .Select(edge => eye.WorldToViewport(bone.ToWorldPoint(face.Middle + edge * face.Height)) with { Z = 0 })];
    }

    [Fact]
    public void Whoever_dies_of_a_fall_gets_a_last_chance_and_then_the_result()
    {
        HuntOnMapsTests.Enter(Waterworks.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        Run(1);
        Qorvel_Utils.findMainPlayerOnScene().Get<health>().killCharacter();
        RunUntil(() => PopupManager.Instance.GetPopup<PopupCountDownRevive>().SceneObject.ActiveInScene, 3);
        // Nobody answers the last chance, so it has to run out and give way to the result by
        // itself.
        RunUntil(() => PopupManager.Instance.GetPopup<PopupWin>().SceneObject.ActiveInScene, 8);
    }

    [Fact]
    public void Whoever_hammers_a_button_as_he_is_caught_keeps_his_last_chance_and_can_answer_once_he_has_stopped()
    {
        Devices.Connect(1, "Pad");
        HuntOnMapsTests.Enter(Waterworks.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        Run(1);
        Qorvel_Utils.findMainPlayerOnScene().Get<health>().killCharacter();
        var chance = PopupManager.Instance.GetPopup<PopupCountDownRevive>().SceneObject;
        var result = PopupManager.Instance.GetPopup<PopupWin>().SceneObject;
        RunUntil(() => chance.ActiveInScene, 3);
        // Fourteen presses of .05 with pauses of .12 last about 2.4 seconds. None of them may
        // answer the last chance.
        for (int i = 0; i < 14; i++) Play("pad A .05\nwait .12");
        Assert.Equal((true, false), (chance.ActiveInScene, result.ActiveInScene));
        // Half a second without a press is enough for the next one to count.
        Play("wait .5\npad A\nwait .5");
        Assert.True(result.ActiveInScene);
    }

    [Fact]
    public void Who_killed_somebody_before_his_other_chance_is_not_blamed_for_his_fall()
    {
        var hunter = HuntOnMapsTests.Enter(Waterworks.Map.Name)[0];
        var player = Qorvel_Utils.findMainPlayerOnScene();
        var scare = player.Get<JumpScare>();
        // The hunter is first noted as the killer, which the next line makes sure of. Otherwise
        // the name at the end would prove nothing.
        scare.DoJumpscare(hunter.SceneObject, hunter.Transform.Parent.SceneObject);
        Assert.NotNull(SpawnManager.Instance.monsterKilledPlayer);
        AdManagerMedialink.Instance.turnOffAds = true;
        scare.ResetCamera();
        // This second death has no hunter behind it.
        player.Get<health>().killCharacter();
        var chance = PopupManager.Instance.GetPopup<PopupCountDownRevive>().SceneObject;
        RunUntil(() => chance.ActiveInScene, 6);
        Run(1.5f);
        // The last button is the one that turns the chance down and leads to the result.
        chance.GetAllBelow<Button>()[^1].Click();
        Run(1);
        Assert.Equal((false, true), (chance.ActiveInScene, PopupManager.Instance.GetPopup<PopupWin>().SceneObject.ActiveInScene));
        Assert.Equal("KILLED BY ???", PopupManager.Instance.GetPopup<PopupWin>().textMonsterKill.Text);
    }

    [Fact]
    public void A_blow_that_kills_brings_the_scare_before_any_touch()
    {
        Deaths yard = new(Waterworks.Map);
        yard.Victim.Get<JumpScare>().isJumpScareActive = true;
        SceneObject hunter = HollowHunt.Hunter.Make(Porter.Creature);
        var porter = hunter.GetBelow<playerController>(inactiveToo: true).Transform;
        // The hunter stands 1.15 in front of the victim, face to face, too far for a touch.
        porter.SetPose(yard.Victim.Transform.Position + yard.Victim.Transform.Forward * 1.15f, Quaternion.Look(-yard.Victim.Transform.Forward));
        Add(hunter);
        RunFrame();
        porter.Get<playerController>().pauseCharacterPriority = 0;
        // With its mind paused it can't walk into him, so the blow struck by hand is all that can
        // kill.
        porter.Get<AINavMesh>().pauseAI(true);
        porter.Get<DeadlyBlow>().Strike();
        RunUntil(() => yard.Victim.isPlayerDead(), 2);
        // Still more than .7 apart at the moment of death, so it was the blow that reached him.
        Assert.True(Vector3.Distance(porter.Position, yard.Victim.Transform.Position) > .7f, "it was a touch");
        Run(.1f);
        Assert.Equal(porter.Root, Camera.Main.Transform.Root);
    }

    /// <summary>
    /// Draws the next block from the mixer without running a frame, so callers have to move the
    /// game on themselves.
    /// </summary>
    static float Loudness()
    {
        float[] block = new float[4800];
        Mixer.Fill(block);
        return block.Max();
    }
}
