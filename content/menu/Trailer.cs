/*
 * Stages the trailer before the title as three shots, each an inactive scene with its own camera,
 * sound and bodies. Make hands the shots to a MonsterTrailerManager, two with a moving camera and
 * then the run, in which the camera stands and the creatures come. Shot, Body and Move are the
 * common pieces of all three. If the menu opens with its main logo and something can be drawn, a
 * TrailerSet is added that builds the surroundings, and the manager asks it when to begin.
 */
namespace HollowHunt;

/// <summary>What greets a player after the program has started: somebody far off, a back, and then they come, and the light goes.</summary>
static class Trailer
{
    /// <summary>
    /// The positions in the shots are written for this map; with another one they have to be
    /// measured anew.
    /// </summary>
    static readonly Map place = School.Map;

    /// <summary>The middle of its long corridor, which runs towards -X.</summary>
    const float Along = -12, Left = 270;

    public static SceneObject Make(Camera camera, ScreenEffects curtain, SceneObject options)
    {
        MonsterTrailerMoveCamera somebody = new(), face = new();
        MonsterTrailerRunToCamera run = new();
        MonsterTrailerManager manager = new() { moves = [somebody, face], run = run };
        SceneObject trailer = new("Trailer") { manager, Somebody(somebody), Face(face), Run(run) };
        // Without the set nothing is built or hidden: the options stay as they are, and the
        // manager gets no isReady.
        if (Drawing.Painter is null || MainMenu.mainMenuAction != MainMenuAction.ShowMainLogo) return trailer;

        TrailerSet set = new()
        {
            map = place, cast = [Neighbour.Creature, Curtsey.Creature, Tallow.Creature, Hindsight.Creature], camera = camera,
            curtain = curtain, options = options
        };
        manager.isReady = () => set.IsReady;
        trailer.Add(set);
        trailer.Add(set.Notice());
        return trailer;
    }

    /// <summary>Somebody stands at the end of the corridor and waits.</summary>
    static SceneObject Somebody(MonsterTrailerMoveCamera shot)
    {
        var scene = Shot("Somebody", shot, 34, .8f, Beds.Dread, 1);
        // The camera glides 2.4 metres in 2 seconds towards the body at -3.5, and is still 17.5
        // metres away at the end.
        shot.gameEffect = Move(scene, shot.virtualCamera.SceneObject, new(-23.4f, 1.15f, Along - .5f), new(-21, 1.25f, Along - .3f), 2);
        shot.virtualCamera.Transform.LocalAngles = new(0, 91, 0);
        scene.Add(Body(Neighbour.Creature, Neighbour.Creature.Stand, new(-3.5f, 0, Along + .15f), Left));
        return scene;
    }

    /// <summary>Too close, though she looks the other way.</summary>
    static SceneObject Face(MonsterTrailerMoveCamera shot)
    {
        var who = Curtsey.Creature;
        var scene = Shot("Face", shot, 26, 1.2f, who.Voice.Notice, 1);
        // Heights in this shot are counted from her head, so they still fit if her skeleton
        // changes.
        float eyes = who.Skeleton.Position(Bone.Head).Y + .1f;
        var body = Body(who, who.Stand, new(-17.6f, 0, Along), 90);
        // She faces +X, so the camera comes from behind: from 1.6 to 1.1 metres along the
        // corridor, while it rises and swings in towards the middle.
        shot.gameEffect = Move(scene, shot.virtualCamera.SceneObject, new(-19.2f, eyes - .25f, Along + .75f), new(-18.7f, eyes - .05f, Along + .1f), 1.7f);
        shot.virtualCamera.LookAt = body.Transform.FindBelow(Skeleton.NameOf(Bone.Head));
        scene.Add(body);
        scene.Add(new SceneObject("Lamp")
        {
            // behind her: only her outline is lit
            Position = new(-16.7f, eyes + .3f, Along - .8f), Parts = [new Light { Color = new(1, .66f, .42f), Intensity = 1.6f, Range = 3.5f }]
        });
        return scene;
    }

    /// <summary>The last thing that the owner of this flashlight saw, until it failed.</summary>
    static SceneObject Run(MonsterTrailerRunToCamera shot)
    {
        var scene = Shot("Run", shot, 68, 2.6f, Beds.Drums, 1);
        shot.virtualCamera.Transform.SetLocalPose(new(-7, 1.65f, Along + .1f), Quaternion.Euler(-7, Left, 0));
        shot.virtualCamera.Noise.Frequency = 2.2f;
        shot.virtualCamera.SceneObject.Add(new SceneObject("Flashlight")
        {
            Position = new(.2f, -.15f, .1f),
            Parts = [
                new Light { Kind = LightKind.Spot, Color = new(1, .93f, .8f), Intensity = 8, Range = 26, Angle = 50, InnerAngle = 16, CastsShadows = true },
                new Fails()]
        });
        scene.Add(new SceneObject("Scream")
        {
            new SoundSource { Sound = Tallow.Creature.Voice.Scream, Spatial = 0, Volume = .45f }, new ScreamsAfter { seconds = 2.55f }
        });
        // The camera stands at -7. The first has run 5.6 * 2.42 = 13.6 metres when the flashlight
        // fails for good, and is then about 2.4 metres away; at the scream, at 2.55 seconds, it is
        // 1.7. Whoever changes a start or a speed has to adjust those times too.
        foreach (var (who, from, beside, speed) in ((Creature, float, float, float)[])[(Tallow.Creature, -23, .05f, 5.6f),
            (Curtsey.Creature, -26.6f, .8f, 5.7f), (Hindsight.Creature, -25.3f, -.8f, 5.3f)])
        {
            const float seconds = 4;
            var body = Body(who, who.Chase, default, 90);
            body.Get<Animator>().KeepPace = true;
            // The goal is speed * seconds away, so the linear move has just that speed. All three
            // goals lie beyond the camera, the first at -23 + 22.4 = -0.6, so nobody stops in
            // front of it. On the way they close in to .6 of their distance from the middle.
            shot.moveMonsterEffects.Add(Move(body, body, new(from, 0, Along + beside), new(from + speed * seconds, 0, Along + beside * .6f), seconds));
            scene.Add(body);
        }
        return scene;
    }

    static SceneObject Shot(string name, MonsterTrailer shot, float fieldOfView, float shaken, Sound heard, float volume)
    {
        shot.virtualCamera = new() { FieldOfView = fieldOfView, Noise = new() { Amplitude = shaken } };
        SceneObject scene = new(name)
        {
            shot, new SoundSource { Sound = heard, Volume = volume, Spatial = 0, PlayOnStart = true }, new SceneObject("Camera") { shot.virtualCamera }
        };
        // Sounds that play on start and times counted from OnEnable wait until the shot is
        // switched on.
        scene.Active = false;
        return scene;
    }

    static SceneObject Body(Creature creature, Clip movement, Vector3 at, float yaw)
    {
        var body = Scenery.Body(creature, Scenery.Only("Walk", movement));
        body.Transform.SetLocalPose(at, Quaternion.Euler(0, yaw, 0));
        return body;
    }

    static MoveEffect Move(SceneObject owner, SceneObject moved, Vector3 from, Vector3 to, float seconds)
    {
        // The two marks aren't added to the owner: a runner owns its own move, and would carry
        // them along.
        SceneObject start = new("From") { Position = from }, end = new("To") { Position = to };
        MoveEffect move = new() { startPos = start.Transform, endPos = end.Transform, objectToMove = moved, time = seconds, ease = Ease.Linear };
        owner.Add(move);
        return move;
    }
}

/// <summary>A lamp that goes out when it would show too much, and once more lets one see how near they are.</summary>
public class Fails : Behaviour
{
    /// <summary>Seconds from the beginning in which it is dark.</summary>
    static readonly Vector2[] dark = [new(1.05f, 1.15f), new(1.55f, 2.3f), new(2.42f, 9)];

    float began;

    protected override void OnEnable() => began = Time.Now;

    /// <summary>
    /// Dark strictly inside a gap: at 1.1 seconds it is off, at 1.2 on, and between 2.3 and 2.42 it
    /// flares up one last time. After 9 seconds it would be lit again, long after the runs of 4
    /// seconds.
    /// </summary>
    protected override void OnFrame() => Get<Light>().Enabled = !Array.Exists(dark, gap => Time.Now - began > gap.X && Time.Now - began < gap.Y);
}

/// <summary>
/// Plays the sound source beside it once the seconds have passed, counted from when its object is
/// switched on.
/// </summary>
public class ScreamsAfter : Behaviour
{
    public float seconds;

    protected override void OnEnable() => Tween.After(this, seconds, Get<SoundSource>().Play);
}
