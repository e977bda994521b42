/*
 * Draws sound from the mixer in step with the game and judges it by its peaks, or reads the
 * samples of a sound directly. Listen runs one frame and then mixes as much sound as that frame
 * lasts, and Loudest repeats this for a stretch of time and keeps the highest peak. Loudest
 * therefore also moves the game on, and where its result is dropped it serves to let sounds die
 * away. Levels in the played scenes are mostly held against a calm or earlier level from the same
 * run, so the order of the measurements matters.
 */
namespace HollowHunt.Tests;

/// <summary>Listens to what a player hears, a frame at a time.</summary>
public class HearingTests : SceneTest
{
    const float Frame = 1 / 60f;

    static playerController Enter(Map map)
    {
        // The scene goes to the end of the list and is loaded by that index. Thirty frames, half a
        // second, let it settle before anybody looks for the player.
        Scenes.BuildList.Add(EveryScene.Complete(OnFoot.In(map)));
        Scenes.Load(Scenes.BuildList.Count - 1);
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        return Scenes.Find<playerController>();
    }

    static float Listen()
    {
        GameLoop.Frame(Frame);
        // Holds two values, left and right, for each moment of the frame.
        float[] block = new float[(int)(Frame * Sound.Rate) * 2];
        Mixer.Fill(block);
        return block.Max(MathF.Abs);
    }

    /// <summary>
    /// Max calls Listen once for each frame, so .07 seconds make 4 calls. The stretch has to last
    /// at least one frame, because Max throws on an empty sequence.
    /// </summary>
    static float Loudest(float seconds) => Enumerable.Range(0, (int)(seconds / Frame)).Max(_ => Listen());

    [Fact]
    public void A_door_bangs_when_it_is_shut_and_not_before()
    {
        var player = Enter(School.Map);
        var door = Scenes.FindAll<doorSystem>().Find(d => d.isDoorOpened() && d.movementType == doorSystem.doorMovementType.rotate);
        player.Transform.Position = door.Transform.Position - new Vector3(0, Usable.High, 0) + door.Transform.Forward * 2;
        Loudest(1);
        door.changeDoorsStateByButton();
        float swings = 0, now = Listen();
        // The frame in which the door is found shut ends the loop before it gets into swings; it
        // belongs to the bang.
        for (; !door.isDoorClosed(); now = Listen()) swings = MathF.Max(swings, now);
        // The swing has to be audible, yet at most half as loud as the bang: with a bang of .2 it
        // may reach .1.
        Assert.InRange(swings, .0001f, MathF.Max(now, Loudest(.2f)) / 2);
    }

    [Fact]
    public void Whatever_a_player_does_with_his_hands_and_his_body_is_heard()
    {
        Capability[] all = [new Acrobatics(), new CloseCombat(), new Shoving(), new SlowMotion(), new PaperPeople()];
        Add(new("Floor") { new BoxCollider { Size = new(200, 1, 200), Center = new(0, -.5f, 0) } });
        Add(Controls.Manager(all));
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make(new playerController(), fromBehind: true, all)).GetBelow<playerController>();
        player.Get<OwnBody>().Enabled = false;
        Run(1);
        // The order counts, since each deed starts from the state that the one before has left.
        string[] deeds = ["key C", "key C", "key F", "key Quote", "down Mouse1", "up Mouse1", "key Quote", "key G", "key T", "key T", "key O", "key O"];
        List<string> silent = [];
        foreach (string does in deeds)
        {
            float before = Loudest(1);
            Play(does);
            // A deed is heard if the .4 seconds after it are at least .004 louder than the second
            // before it. Silent ones are gathered, so that one run names them all.
            if (Loudest(.4f) < before + .004f) silent.Add(does);
            Loudest(1);
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void Who_has_run_pants_and_holds_his_breath_while_something_passes_his_hiding_place()
    {
        Add(new("Floor") { new BoxCollider { Size = new(20, 1, 400), Center = new(0, -.5f, 0) } });
        Add(Controls.Manager());
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make()).GetBelow<playerController>();
        SpawnManager passers = new();
        Add(new("Passers") { passers });
        Run(1);
        float calm = Loudest(5);
        Play("down LeftShift\nkey W 8\nup LeftShift\nwait 1");
        float spent = Loudest(2);
        Assert.True(spent > calm * 2, $"{calm} before, {spent} after");

        // This hunter is switched off and does nothing. Only its place, 3 metres away, and its
        // entry among the spawned monsters count.
        playerController hunter = new() { Enabled = false };
        Add(new("Hunter") { Position = player.Transform.Position + new Vector3(3, 0, 0), Parts = [hunter] });
        passers.monstersSpawned.Add(hunter);
        player.Get<hideCharacterFixedPlaceSystemPlayerManagement>().setPlayerHidingState(true);
        // The first second is dropped, so that he has time to stop panting before it is measured.
        Loudest(1);
        Assert.InRange(Loudest(6), 0, calm);

        // Now it is 23 metres away, and the held breath has to come out within a second.
        hunter.Transform.Position += new Vector3(20, 0, 0);
        Assert.True(Loudest(1) > calm * 2, "he doesn't gasp");
    }

    [Fact]
    public void What_comes_often_never_sounds_twice_alike_in_a_row()
    {
        // The versions are flat blocks whose levels lie .2 apart, so the peak tells which one was
        // played. A repeat differs by about 0 and fails the limit of .1.
        Sound knock = new("knock", 3, version => [.. Enumerable.Repeat(.2f + .2f * version, 400)]);
        knock.Prepare();
        Listen();
        for (float i = 0, before = 0, now; i < 12; i++, before = now)
        {
            Sounds.Play(knock);
            // Four frames are enough for the 400 samples to end before the next knock.
            now = Loudest(.07f);
            Assert.True(MathF.Abs(now - before) > .1f, $"{before} and {now}");
        }
    }

    [Fact]
    public void Every_monster_carries_on_small_speakers_and_screams_for_no_longer_than_three_seconds()
    {
        Assert.All(Bestiary.Monsters, creature =>
        {
            LoudnessMeter all = new(), small = new(200);
            // The voice has one channel, so each sample is doubled for the left and the right.
            foreach (var meter in (LoudnessMeter[])[all, small])
                meter.Add([.. creature.Voice.Idle.Samples.SelectMany(static sample => new[] { sample, sample })]);
            // The small meter may show at most 2 less than the full one: if that shows -20, this
            // has to lie between -22 and -20.
            Assert.InRange(small.Loudest(), all.Loudest() - 2, all.Loudest());
            Assert.InRange(creature.Voice.Scream.Seconds, .6f, 3);
        });
    }

    [Fact]
    public void The_place_holds_its_breath_while_a_hunter_looks_closer()
    {
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        Add(new("Sides") { factions });
        Add(new("Ground") { new NavSurface(), new BoxCollider { Size = new(60, 1, 60), Center = new(0, -.5f, 0) } });
        Add(Controls.Manager());
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make()).GetBelow<playerController>();
        SpawnManager hunters = new();
        Add(new("Hunters") { hunters });
        Add(new("Music") { new HuntMusic { player = player } });
        Add(new("Wind")
        {
            new SoundSource { Sound = Wave.Noise(1).ToSound("wind"), Loop = true, PlayOnStart = true, Spatial = 0, Volume = .01f, Group = SoundGroup.Ambience }
        });
        // The faint wind keeps this above nothing, so that there is something that can fall
        // silent.
        float calm = Loudest(6);

        SceneObject hunter = HollowHunt.Hunter.Make(Porter.Creature);
        var body = hunter.GetBelow<playerController>(inactiveToo: true);
        // It stands 20 metres off and looks towards the player at the origin.
        body.Transform.SetPose(new(0, 0, 20), Quaternion.Look(-Vector3.UnitZ));
        Add(hunter);
        hunters.monstersSpawned.Add(body);
        // nothing else is to be heard of it
        foreach (var source in hunter.GetAllBelow<SoundSource>(inactiveToo: true)) source.Mute = true;
        var mind = body.Get<findObjectivesSystem>();
        float least = calm;
        for (float passed = 0; !mind.isOnSpotted(); passed += Frame)
        {
            Assert.True(passed < 10, "it finds nobody");
            // Keeps the quietest pair of frames, so a short hush before it has spotted him is
            // enough.
            least = MathF.Min(least, Loudest(Frame * 2));
        }
        Assert.InRange(least, 0, calm / 10);
    }

    [Fact]
    public void Music_and_places_have_no_seam()
    {
        // Goes through the fields by reflection, so a sound added to Beds is checked without a
        // change here.
        foreach (var field in typeof(Beds).GetFields())
        {
            if (field.GetValue(null) is not Sound sound) continue;

            float[] loop = sound.Samples;
            int step = sound.Channels, length = loop.Length;
            // Measures how sharply the wave bends between three neighbours of one channel: 0, .1,
            // .2 gives 0, and 0, .1, 0 gives .2. The index wraps round, so the end is joined to
            // the beginning as in a loop.
            float Bend(int i) => MathF.Abs(loop[i] - 2 * loop[(i + step) % length] + loop[(i + 2 * step) % length]);
            // The last four moments count as the seam; the last two of them reach across into the
            // beginning.
            float seam = Enumerable.Range(length - 4 * step, 4 * step).Max(Bend), most = Enumerable.Range(0, length - 4 * step).Max(Bend);
            Assert.True(seam <= most * .9f, $"{sound.Name} jumps by {seam}, and nowhere else by more than {most}");
        }
    }
}
