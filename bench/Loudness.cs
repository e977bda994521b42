/*
 * Plays scenes frame by frame, records what the mixer puts out and holds its loudness against
 * limits. Measure runs the rows that were asked for; a row opens a scene, starts a Recording on
 * it, lets it run while it moves ears, player or hunters, and hands readings of single stretches
 * to Within or Tell. Save writes the recording if a folder was given. The rows share one spawner
 * and the growing list of scenes, so each sets up what it needs before it listens. Voices differs:
 * it measures the time and memory that mixing takes.
 */
using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>What can be heard, and how quiet it is when there is nothing to hear; in LUFS, and in brackets on speakers without anything below 200 Hz.</summary>
/// <remarks>
/// <c>bench/run Loudness Rest Steps</c> measures two rows: Rest, Hunters, Dread, Warnings, Sides, Alike, Unseen, Guns, Steps, Together, Hunt, Clicks or
/// Voices. With a folder, as in <c>bench/run Loudness Hunt /tmp</c>, wave files of all that was heard are written into it.
/// </remarks>
sealed partial class Loudness : Room
{
    /// <summary>
    /// Seconds at the beginning of a hunt in which being seen doesn't yet count towards the time
    /// after which the player gives up.
    /// </summary>
    const float Wandering = 30;

    /// <summary>
    /// A slash tells a folder from the name of a row, so one beside the program has to be written
    /// as ./out. Null if there is none, and then nothing is written.
    /// </summary>
    static string Folder => Array.Find(Wishes, wish => wish.Contains('/'));

    /// <summary>
    /// Dread enters its hunter here by hand; Hunt chooses the monsters, and reads from it who is
    /// about and who has killed the player.
    /// </summary>
    readonly SpawnManager spawner = new();

    public override void Measure()
    {
        // a sound that isn't made yet isn't heard
        Background.HoldsGame = true;
        Scenes.Current.Add(new("Spawner") { spawner });
        Scenes.BuildList.AddRange(SceneList.All);
        string[] rows = [.. Wishes.Where(wish => !wish.Contains('/'))];
        // A row is chosen by the name of its method, so renaming the method renames the row, and a
        // name that fits none runs nothing. Of the two methods called Hunt, only the one without
        // parameters fits an Action.
        foreach (Action row in (Action[])[Rest, Hunters, Dread, Warnings, Sides, Alike, Unseen, Guns, Steps, Together, Hunt, Clicks, Voices])
            if (rows.Length == 0 || rows.Contains(row.Method.Name, StringComparer.OrdinalIgnoreCase)) row();
    }

    /// <summary>Each place without anybody, where a hunt begins and all along the way.</summary>
    void Rest()
    {
        foreach (var map in Gazetteer.Maps)
        {
            Open(Gazetteer.Visit(map));
            var recording = Record(map.Name);
            recording.Run(4);
            // The first second is left out, so that what sounds only as the scene begins doesn't
            // count.
            Tell($"{map.Name}, where a hunt begins", recording, recording.All.Between(1, 4), -50, -30, recording.Small.Between(1, 4));

            var ears = Scenes.FindObject("Eyes").Transform;
            var way = Scenes.Find<AIWayPointPatrol>().patrolList[0].wayPoints;
            List<float> places = [];
            for (int i = 0; i < 12; i++)
            {
                // Twelve points spread evenly over the route: with 30 waypoints, i = 5 gives
                // number 12. The ears are at the height of a standing head.
                ears.Position = way[i * way.Count / 12].Position + new Vector3(0, 1.65f, 0);
                recording.Run(1.5f);
                // Of the 1.5 s at each point only the last second counts, which leaves half a
                // second for the sounds of the previous point to fade.
                places.Add(recording.All.Between(recording.Seconds - 1, recording.Seconds));
            }
            Within($"{map.Name}, at its loudest corner", places.Max(), -50, -24, "LUFS");
            Save(recording);
        }
    }

    /// <summary>The faintest and the loudest of all hunters, who walk along with the ears.</summary>
    void Hunters()
    {
        foreach (var (metres, isBehindWall, least, most) in
            (ReadOnlySpan<(float, bool, float, float)>)
            [(3, false, -26, -14), (10, false, -33, -20), (15, false, -38, -26), (25, false, -70, -34), (8, true, -38, -24)])
        {
            List<(float Loud, float Small, string Name)> all = [];
            foreach (var creature in Bestiary.Monsters)
            {
                // some hold their breath for a while
                var recording = Passes(creature, metres, isBehindWall, 14);
                Save(recording);
                // who counts has to be heard by everybody who hides from that
                if (creature.Temper.Counts > 0 && metres > 10)
                    Within($"{creature.Name} {metres} m away, who counts", recording.All.Loudest(), -28, -20, $"LUFS ({recording.Small.Loudest():0.0})");
                else all.Add((recording.All.Loudest(), recording.Small.Loudest(), creature.Name));
            }
            string where = $"{metres} m away{(isBehindWall ? ", behind a wall" : "")}";
            // Tuples are compared by their first item, so Min and Max go by loudness; the other
            // two only decide between equals.
            var (faint, loud) = (all.Min(), all.Max());
            Within($"{faint.Name} {where}: the faintest", faint.Loud, least, most, $"LUFS ({faint.Small:0.0})");
            Within($"{loud.Name} {where}: the loudest", loud.Loud, least, most, $"LUFS ({loud.Small:0.0})");
        }
    }

    /// <summary>The ears go along with somebody, always as far away.</summary>
    static Recording Passes(Creature creature, float metres, bool isBehindWall, float seconds, Action<Recording> eachFrame = null)
    {
        // The same seed for each creature and distance, so that differences come from these and
        // not from chance.
        Chance.Seed(1);
        Open(new("Open ground", () => Ground(creature)));
        var hunter = Scenes.Find<HunterVoice>().Transform;
        var ears = Scenes.FindObject("Ears").Transform;
        // It is made in any case because the step below moves it each frame, but only stands in
        // the scene when it is asked for.
        SceneObject wall = new("Wall") { Parts = [new BoxCollider { Size = new(12, 6, .2f) }] };
        if (isBehindWall) Scenes.Current.Add(wall);
        var recording = Record($"{creature.Name} at {metres} m{(isBehindWall ? " behind a wall" : "")}");
        recording.Run(seconds, () =>
        {
            // Nothing is called while the recording is still empty.
            if (recording.Seconds > 0) eachFrame?.Invoke(recording);
            // The hunter walks towards negative z and the ears keep behind it on the other side.
            // The wall stays 1.5 m from the ears, between both: at 8 m it is 6.5 m from the
            // hunter.
            ears.SetPose(hunter.Position + new Vector3(0, 1.65f, metres), Quaternion.Identity);
            wall.Transform.Position = ears.Position - new Vector3(0, 0, 1.5f);
        });
        return recording;
    }

    /// <summary>It has a goal far away, and takes its time.</summary>
    static IEnumerable<SceneObject> Ground(Creature creature)
    {
        // It lies 140 m from where the hunter starts, so in a recording of 14 s only somebody who
        // does 10 m/s would arrive and fall silent.
        SceneObject goal = new("Goal") { Position = new(0, 0, -80) };
        var (hunter, who) = HollowHunt.Hunter.Make(creature);
        who.Transform.Position = new(0, 0, 60);
        hunter.GetBelow<AINavMesh>(inactiveToo: true).setTarget(goal.Transform);
        return [new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(30, 1, 200) }] }, new("Ground") { new NavSurface() },
            new("Sides") { Factions.Make() }, goal, hunter, new("Ears") { new SoundListener { Echo = 0 } }];
    }

    /// <summary>What a player hears who stands still while somebody comes who hasn't seen him.</summary>
    void Dread()
    {
        playerController player = new();
        Open(new("Dread", () => [.. Ground(Porter.Creature), PlayerTemplate.Make(player), new("Game") { new gameManager() }, Controls.Manager(),
            new("Music") { new HuntMusic { player = player } }]));
        var hunter = Scenes.Find<HunterVoice>().Get<playerController>();
        spawner.monstersSpawned = [hunter];
        var recording = Record("Dread");
        foreach (var (metres, least, most) in (ReadOnlySpan<(float, float, float)>)[(25, -60, -36), (15, -36, -26), (8, -29, -19), (4, -23, -15)])
        {
            // The player is set anew each frame, since the hunter walks on and the distance would
            // change. Only the last three of the six seconds count, when the level has had time to
            // follow the step from one distance to the next.
            recording.Run(6, () => player.Transform.Position = hunter.Transform.Position + new Vector3(0, 0, metres));
            Within($"somebody {metres} m away who has seen nobody", recording.All.Between(recording.Seconds - 3, recording.Seconds), least, most, "LUFS");
        }
        Save(recording);
    }

    /// <summary>The player's own, and doors.</summary>
    void Steps()
    {
        Open(OnFoot.In(School.Map));
        var player = Scenes.Find<playerController>();
        var recording = Record("Steps and doors");
        recording.Run(1);
        Walk("who walks", -32, -22);
        // Walk only presses W, so shift is held around the whole call.
        Devices.Press(KeyCode.LeftShift);
        Walk("who runs", -28, -18);
        Devices.Release(KeyCode.LeftShift);

        var door = Scenes.FindAll<doorSystem>().MinBy(d => Vector3.Distance(d.Transform.Position, player.Transform.Position));
        // The door's own point is higher than the player's feet, hence the height taken off; he
        // ends up 1.2 m in front of it.
        player.Transform.Position = door.Transform.Position - new Vector3(0, Usable.High, 0) - door.Transform.Forward * 1.2f;
        recording.Run(.5f);
        // Taken after the half second of rest, so that the move to the door isn't part of what is
        // measured.
        float began = recording.Seconds;
        door.changeDoorsStateByButton();
        recording.Run(2);
        Within("a door beside the player", recording.All.LoudestBetween(began, recording.Seconds), -28, -18, "LUFS");
        Save(recording);

        void Walk(string who, float least, float most)
        {
            float began = recording.Seconds;
            Devices.Press(KeyCode.W);
            recording.Run(2);
            Devices.Release(KeyCode.W);
            // Measured before the pause that follows, in which he comes to a halt and which
            // belongs to neither walk.
            Within(who, recording.All.LoudestBetween(began, recording.Seconds), least, most, "LUFS");
            recording.Run(.3f);
        }
    }

    /// <summary>What the player does with somebody else, and that alone.</summary>
    void Together()
    {
        foreach (var pair in Pairs.All.Where(static pair => pair.Apart > 0))
        {
            playerController player = new();
            var other = StandIn.Make(Survivor.Creature, new(0, 0, 1.2f));
            // At 0 the other one turns his back on the player, at 180 his face.
            other.Transform.LocalAngles = new(0, pair.FromBehind ? 0 : 180, 0);
            Site floor = new();
            // The type needs its namespace here, because Ground alone would mean the method of
            // this class.
            floor.Block(Stuffs.Oak, new(0, -.5f, 0), new(20, 1, 20), HollowHunt.Ground.Wood);
            Open(new("Two", () => [.. floor.Finish(), PlayerTemplate.Make(player, fromBehind: true, new CloseCombat(), new TwoTogether()), other]));
            var recording = Record(pair.Name);
            recording.Run(1);
            var shared = other.Get<sharedActionSystem>();
            shared.setExternalCharacter(player.SceneObject);
            shared.activateSharedActionByName(pair.Name);
            // Without this, an action that never began would be measured as a very quiet one.
            if (!shared.isLastSharedActionFound()) throw new InvalidOperationException($"{pair.Name} doesn't begin");

            // The extra time lets the last sounds ring out. Below, the first second is skipped,
            // since the action only begins after it.
            recording.Run(pair.Length + 1.5f);
            var (least, most) = pair.Does is null ? (-36, -18) : (-26, -15);
            Within($"{pair.Name}: its loudest moment", recording.All.LoudestBetween(1, recording.Seconds), least, most, "LUFS");
            Save(recording);
        }
    }

    /// <summary>Somebody runs for a while, and then gives up: in several places, for no two hunts sound alike.</summary>
    void Hunt()
    {
        // These two go through all the hunts, so their readings are for the five places together
        // and not an average of five results.
        LoudnessMeter rest = new(), chase = new();
        List<float> deaths = [], loudest = [], hushes = [], silences = [];
        Map[] places = [School.Map, Underground.Map, Freighter.Map, WeavingMill.Map, Waterworks.Map];
        for (int i = 0; i < places.Length; i++)
        {
            // The number of the hunt is also its seed and decides which monsters come.
            var (death, before, hush, silence) = Hunt(places[i], i, rest, chase);
            hushes.Add(hush);
            silences.Add(silence);
            deaths.Add(death);
            // Negative when the death is louder: -20 before and -10 at the death give -10. The
            // largest of them is therefore the hunt in which something came closest to drowning
            // the death.
            loudest.Add(before - death);
        }

        float alone = Usual(rest);
        Within("nobody near", alone, -45, -30, "LUFS");
        Within("a chase", chase.Whole, -20, -16, "LUFS");
        Within("a chase is louder than nobody by", chase.Whole - alone, 18, 30, "dB");
        Within("the faintest death, at its loudest second", deaths.Min(), -13, -8, "LUFS");
        Within("the loudest second before one, against it", loudest.Max(), -40, -6, "dB");
        Within("the shortest time for which nothing is heard of the killer before one", silences.Min(), .55, 2, "s");
        Within("and for which nothing is heard at all", hushes.Min(), .15, .8, "s");
    }

    /// <summary>Half of the time it is fainter: one door far away says nothing about a place.</summary>
    static float Usual(LoudnessMeter heard)
    {
        const float moment = .4f;
        // Cuts what was heard into pieces of .4 s, drops an incomplete last one and takes the
        // middle by loudness: 10 s make 25 pieces, of which the 13th counts. Less than one piece
        // gives silence.
        var all = Enumerable.Range(0, (int)(heard.Seconds / moment)).Select(i => heard.LoudestBetween(i * moment, (i + 1) * moment)).Order().ToList();
        return all.Count > 0 ? all[all.Count / 2] : LoudnessMeter.Silence;
    }

    /// <returns>
    /// The loudest second of the death, the one before it, and the seconds between them in which nothing is heard, and nothing of the killer.
    /// </returns>
    (float Death, float Before, float Hush, float Silence) Hunt(Map map, int lots, LoudnessMeter rest, LoudnessMeter chase)
    {
        // after a run one hears one's own breath for so long, and at the beginning a horn
        const float runs = 30, pants = 14, horn = 6;
        Chance.Seed(lots);
        // Four in a row from the catalogue, starting three further on for each hunt and wrapping
        // at its end: 0 to 3, then 3 to 6, so that neighbouring hunts share one.
        spawner.monsters = [.. Enumerable.Range(0, 4).Select(i => Catalogue.Monsters[(lots * 3 + i) % Catalogue.Monsters.Count])];
        Open(HuntScene.Of(map));
        for (int i = 0; i < 30; i++) GameLoop.Frame(Recording.Frame);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        Fugitive runner = new() { player = player };
        Scenes.Current.Add(new("Fugitive") { runner });

        var recording = Record($"Hunt in {map.Name}");
        LoudnessMeter quiet = new(), loud = new();
        // Starts at 8 instead of 0, so that six seconds are enough at the very beginning, when he
        // hasn't run yet. Once he is seen or moves it falls to 0, and the full 14 are needed.
        float chased = 0, calm = pants - horn;
        Dictionary<MonsterData, float> lastHeard = [];
        List<(float At, string Sound)> begun = [];
        // Kept to name, in the line printed below, what began around the loudest second before the
        // death.
        Mixer.Begins = (sound, far) => begun.Add((recording.Seconds, $"{sound.Name} {far:0}"));
        while (!player.isPlayerDead() && recording.Seconds < 300)
        {
            recording.RunFrame();
            // In the frame of the death the hunters are skipped, so the last entry for the killer
            // is from before it. The key is the monster's data because the spawner names the
            // killer in that way.
            foreach (var hunter in player.isPlayerDead() ? [] : spawner.monstersSpawned)
                if (!hunter.Transform.FindBelow("Throat").Get<SoundSource>().Mute)
                    lastHeard[hunter.Transform.Parent.Get<MonsterInfo>().data] = recording.Seconds;
            float near = spawner.monstersSpawned.Min(h => Vector3.Distance(h.Transform.Position, player.Transform.Position));
            bool seen = spawner.monstersSpawned.Exists(h => h.Get<findObjectivesSystem>().isOnSpotted()), stands = player.Get<Body>().Velocity.Length() < .5f;
            // This adds up over the whole hunt and isn't reset when they lose sight of him. As the
            // first 30 s don't count and 30 more are needed, he runs for at least a minute.
            if (seen && recording.Seconds > Wandering) chased += Recording.Frame;
            if (chased > runs && runner.Enabled)
            {
                runner.Enabled = false;
                // With the runner switched off, the input is set to zero and shift let go, so that
                // nothing he was last told keeps him moving.
                player.playerInput.overrideInputValues(0, 0, true);
                Devices.Release(KeyCode.LeftShift);
            }
            calm = !seen && stands ? calm + Recording.Frame : 0;
            // The gap between the two is left out on purpose of the limits: a hunter 17 m away
            // counts neither as a chase nor as nobody near.
            if (near < 15 && spawner.monstersSpawned.Exists(h => h.Get<Mind>().Chases)) Add(chase, loud);
            else if (calm > pants && near > 20) Add(rest, quiet);
        }
        float died = recording.Seconds;
        float hush = 0;
        // the last drum may still ring
        for (bool screams = false; !screams && recording.Seconds < died + 3; screams = hush > .1f && !IsSilent(recording.Heard))
        {
            // Adds up the silent frames after the death until something is heard again after more
            // than .1 s of them, which is taken for the scream. A drum that rings for .2 s before
            // .3 s of silence gives .3. After three seconds it stops looking.
            recording.RunFrame();
            if (IsSilent(recording.Heard)) hush += Recording.Frame;
        }
        // The start of the loudest whole second, which only serves the printed line.
        float loudest = Enumerable.Range(0, (int)died).MaxBy(second => recording.All.LoudestBetween(second, second + 1, 1));
        // Runs from the last frame in which the killer's throat wasn't muted up to the scream, so
        // it includes the hush. It has to be read before the recording goes on.
        float silence = recording.Seconds - lastHeard[spawner.monsterKilledPlayer];
        recording.Run(5);

        // The death begins half a second before it was noticed, and what came before ends there,
        // so that no stretch belongs to both.
        float death = recording.All.LoudestBetween(died - .5f, recording.Seconds, 1);
        Console.WriteLine($"{map.Name}: {died:0} s, of them {quiet.Seconds:0} with nobody near at {quiet.Whole:0.0}, "
            + $"and {loud.Seconds:0} chased at {loud.Whole:0.0}; "
            + $"{spawner.monsterKilledPlayer.monsterName} was silent for {silence:0.00} s before, and everything for {hush:0.00}; "
            + $"loudest before at {loudest}, {recording.All.LoudestBetween(0, died - .5f, 1) - death:0.0} dB against the death: "
            + string.Join(", ", begun.Where(one => one.At > loudest - 1 && one.At < loudest + 1).Select(static one => one.Sound)));
        // The hook is static: left in place, it would go on filling this hunt's list from later
        // scenes.
        Mixer.Begins = static (_, _) => { };
        Tell("a whole hunt", recording, recording.All.Whole, -26, -17, recording.Small.Whole);
        Save(recording);
        return (death, recording.All.LoudestBetween(0, died - .5f, 1), hush, silence);

        // A hundredth of full scale either way, which is -40 dB.
        static bool IsSilent(ReadOnlySpan<float> heard) => !heard.ContainsAnyExceptInRange(-.01f, .01f);

        void Add(LoudnessMeter all, LoudnessMeter here)
        {
            all.Add(recording.Heard);
            here.Add(recording.Heard);
        }
    }

    /// <summary>How far a deep and even tone jumps, which nobody should hear.</summary>
    void Clicks()
    {
        Open(new("Tone", () => [new("Ears") { new SoundListener { Echo = 0 } }]));
        // A cosine begins at its crest, so starting without a fade would show at once as a jump.
        SoundSource source = new() { Sound = Wave.Tone(2, t => 100, phase => MathF.Cos(phase * MathF.Tau)).ToSound("tone"), Loop = true, Volume = .5f };
        Scenes.Current.Add(new("Source") { source });
        source.Transform.Position = new(0, 0, 1);
        var ears = Scenes.FindObject("Ears").Transform;
        var recording = Record("Clicks");
        // until the last room has rung out
        recording.Run(3);
        // The order matters: each step starts from the state in which the one before left the
        // source, and the pause of all sounds has to be lifted again.
        Jump("begins", source.Play);
        Jump("pauses", source.Pause);
        Jump("goes on", source.Resume);
        Jump("is silenced by a menu", () => Sounds.Paused = true);
        Jump("goes on after it", () => Sounds.Paused = false);
        Jump("is heard by a head that turns", () => { }, () => ears.Turn(new Vector3(0, 6, 0)));
        Jump("stops", source.Stop);
        source.Play();
        // Lets the new start pass, so that it isn't measured as part of the loss.
        recording.Run(.2f);
        Jump("loses its object", () => source.SceneObject.Destroy());
        Save(recording);

        void Jump(string what, Action change, Action eachFrame = null)
        {
            // Samples of the two channels alternate, so these are the last two of the first
            // channel. They are read before the change, so that a jump right between two frames is
            // found too.
            float most = 0, one = recording.Heard[^2], two = recording.Heard[^4];
            change();
            for (int frame = 0; frame < 20; frame++)
            {
                eachFrame?.Invoke();
                recording.RunFrame();
                for (int i = 0; i < recording.Heard.Length; i += 2)
                {
                    float now = recording.Heard[i];
                    // How far a sample is from the straight line through the two before it: 0, .1,
                    // .2 gives 0, and .1, .1, .6 gives .5. An even, deep tone hardly bends, so a
                    // large value is a click. The limit of -50 dB is about .003.
                    most = MathF.Max(most, MathF.Abs(now - 2 * one + two));
                    (one, two) = (now, one);
                }
            }
            Within($"a tone that {what}: its largest jump", 20 * MathF.Log10(most), -200, -50, "dB");
        }
    }

    /// <summary>
    /// Measures what the mixer costs with sixty looping sources around the ears; their places and
    /// pitches come from a fixed seed, so that runs can be compared.
    /// </summary>
    void Voices()
    {
        Open(new("Crowd", () => [new("Ears") { new SoundListener() }]));
        Random chance = new(1);
        for (int i = 0; i < 60; i++)
        {
            SoundSource source = new() { Sound = Corners.Fire, Loop = true, PlayOnStart = true, Volume = .1f, Pitch = .9f + .2f * chance.NextSingle() };
            Scenes.Current.Add(new("Source") { source });
            source.Transform.Position = new(chance.NextSingle() * 20 - 10, 0, chance.NextSingle() * 20 - 10);
        }
        // One frame lets the sources start before anything is timed.
        GameLoop.Frame(Recording.Frame);
        // A fiftieth of a second in two channels, made beforehand so that it doesn't count as
        // allocated by the mixer.
        float[] block = new float[Sound.Rate / 50 * 2];
        // The block lasts 20 ms, so filling it in .6 ms takes 3 % of a core.
        Measure("60 voices, of a processor's core", 3, "%", () => Milliseconds(() => Mixer.Fill(block)) / 20 * 100);
        Measure("the same, allocated", 0, "bytes", () => Bytes(() => Mixer.Fill(block)));
        Measure("a frame with them, allocated", 0, "bytes", () => Bytes(() => GameLoop.Frame(Recording.Frame)));
    }

    /// <summary>
    /// The list already holds the game's own scenes and grows with each call, so the new one is
    /// loaded by the last index. The frame afterwards lets the scene come up before callers search
    /// it.
    /// </summary>
    static void Open(SceneRecipe recipe)
    {
        Scenes.BuildList.Add(EveryScene.Complete(recipe));
        Scenes.Load(Scenes.BuildList.Count - 1);
        GameLoop.Frame(Recording.Frame);
    }

    static Recording Record(string name) => new() { Name = Folder is null ? null : name };

    static void Save(Recording recording)
    {
        if (Folder is { } folder) recording.Write(folder);
    }

    /// <summary>
    /// The value without low tones is only shown in brackets and not held against any limit.
    /// </summary>
    void Tell(string what, Recording recording, float loud, float least, float most, float small)
    {
        Within(what, loud, least, most, $"LUFS ({small:0.0})");
        // A peak gets a row only once it has reached full scale, and then it is outside the
        // limits.
        if (recording.All.Peak >= 1) Within($"{what}: its peak", recording.All.Peak, 0, .99, "");
    }
}
