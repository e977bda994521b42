namespace HollowHunt;

/// <summary>Everything around is thrown away from its owner.</summary>
static class Repulsion
{
    public static readonly Ability Ability = new("Repulsion", new Sigil().Dot(0, 0, .16f).Line((-.28f, .28f), (-.72f, .72f)).Line((.28f, .28f), (.72f, .72f))
        .Line((-.28f, -.28f), (-.72f, -.72f)).Line((.28f, -.28f), (.72f, -.72f)).Arc(0, 0, .5f, 60, 120).Arc(0, 0, .5f, 240, 300), Make)
    {
        Says = "Throws everything away from you", Gesture = Clips.PressOut
    };

    static abilityInfo Make(playerComponentsManager character)
    {
        Repulse wave = new();
        character.SceneObject.Add(wave);
        return Ability.Once(wave.Begin, energy: 20, rests: 1.2f);
    }
}

/// <summary>A wave that runs outwards: what is near goes first, and farthest.</summary>
public class Repulse : Behaviour
{
    const float Reach = 7, Runs = 26, Throws = 9, Hurts = 8;

    /// <summary>The layer of those who are on his side; -1 for nobody.</summary>
    public int spared = -1;

    readonly List<Collider> near = [];
    readonly HashSet<SceneObject> met = [];
    Routine running;

    public void Begin()
    {
        Sounds.PlayAt(Forces.Thrown, Transform.Position);
        if (Get<playerController>() is { } who) RunningRing.Begin(who, new(1.6f, 1.5f, 1.1f), Reach, Runs);
        Sprays.GroundDust.Throw(18, Transform.Position + Transform.Up * .1f, Quaternion.Look(Transform.Up));
        if (Get<playerController>().getPlayerCameraManager() is { } view) view.setMainCameraFovStartAndEnd(78, view.getOriginalCameraFov(), 5);
        StartRoutine(ref running, Run());
    }

    IEnumerator<Wait> Run()
    {
        met.Clear();
        var middle = Transform.Position + Transform.Up;
        for (float far = .5f; far < Reach; far += Runs * Time.FrameTime)
        {
            Physics.OverlapSphere(middle, far, near, triggers: false);
            foreach (var one in near) Push(one, middle, 1 - far / Reach * .6f);
            yield return Wait.Frame;
        }
    }

    void Push(Collider one, Vector3 middle, float share)
    {
        var whole = applyDamage.getCharacterOrVehicle(one.SceneObject) ?? one.Body?.SceneObject;
        if (whole == null || whole == SceneObject || whole.Layer == spared || !met.Add(whole)) return;

        var way = ((one.Transform.Position - Transform.Position).OnPlane(Transform.Up).Normalized + Transform.Up * .45f).Normalized * (Throws * share);
        if (whole.Get<ragdollActivator>() is { } body)
        {
            applyDamage.Hurt(whole, new(Hurts, way, one.ClosestPoint(middle), SceneObject, SceneObject));
            body.pushFullCharacter(way * .3f);
        }
        else if (one.Body is { IsKinematic: false } thing) thing.AddForceAt(way, thing.Transform.Position, ForceMode.VelocityChange);
    }
}
