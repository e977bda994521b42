namespace HollowHunt;

/// <summary>One of the places behind the menus: built when it is shown, and gone when it is not. It is never quite empty.</summary>
public class MenuBackdrop : Behaviour
{
    const float RisesIn = 2.5f, Blink = .09f;

    /// <summary>Whoever can stand without a wall.</summary>
    static readonly Creature[] visitors = [.. Bestiary.Monsters.Where(static who => who.Beast?.Form is not Seeps)];

    public Map map;
    public Camera camera;
    public VirtualCamera view;
    public ScreenEffects curtain;

    Task<(SceneObject Place, Vector3[] Spots)> building;
    SceneObject place, visitor;
    Vector3[] spots;
    float shownAt;

    protected override void OnEnable()
    {
        curtain.Fade = Look.Soot;
        if (Drawing.Painter != null) building = Background.Run(Build);
    }

    protected override void OnDisable()
    {
        building = null;
        if (place != null) place.Destroy();
        place = visitor = null;
        camera.Backdrop = Backdrop.Color;
        curtain.Fade = Look.Soot;
    }

    protected override void OnFrame()
    {
        if (building is { IsCompletedSuccessfully: true })
        {
            (place, spots) = building.Result;
            building = null;
            SceneObject.Add(place);
            camera.Backdrop = Backdrop.Sky;
            shownAt = Time.RealNow;
            Tween.Run(curtain, RisesIn, share => curtain.Fade = Look.Soot.WithAlpha(1 - share)).WithEase(Ease.InOutQuad).InRealTime();
            StartRoutine(Visits());
        }
        if (place != null) Drift(Time.RealNow - shownAt);
    }

    /// <summary>As if somebody walked there very slowly and looked at the same thing all the time.</summary>
    void Drift(float time)
    {
        var (from, to) = map.Backdrop;
        var ahead = Quaternion.Look(to - from);
        var at = from + ahead * new Vector3(.5f * MathF.Sin(time * .12f), .08f * MathF.Sin(time * .31f), .9f * (1 - MathF.Cos(time * .07f)));
        view.Transform.SetPose(at, Quaternion.Look(to - at));
    }

    /// <summary>The lamps go out for a moment. Then somebody stands there.</summary>
    IEnumerator<Wait> Visits()
    {
        if (spots.Length == 0) yield break;

        while (true)
        {
            yield return Wait.RealSeconds(Chance.Range(7f, 13f));
            var who = Chance.Pick(visitors);
            var body = Background.Run(() => who.Meshes);
            yield return Wait.Until(() => body.IsCompleted);
            for (var blink = GoDark(); blink.MoveNext();) yield return blink.Current;
            var at = Chance.Pick(spots);
            visitor = Scenery.Body(who, Scenery.Only("Stand", who.Stand));
            visitor.Transform.SetLocalPose(at, Quaternion.Look((view.Transform.Position - at).WithY(0)));
            place.Add(visitor);
            yield return Wait.RealSeconds(Chance.Range(4f, 8f));
            for (var blink = GoDark(); blink.MoveNext();) yield return blink.Current;
            visitor.Destroy();
        }
    }

    IEnumerator<Wait> GoDark()
    {
        foreach (float dark in (float[])[.7f, .15f, .95f])
        {
            curtain.Fade = Color.Black.WithAlpha(dark);
            yield return Wait.RealSeconds(Blink);
        }
        Tween.Run(curtain, .5f, share => curtain.Fade = Color.Black.WithAlpha(.95f * (1 - share))).InRealTime();
    }

    (SceneObject, Vector3[]) Build()
    {
        var built = Scenery.Of(map);
        return (built, Scenery.SeenFrom(built, map.Backdrop.From, map.Backdrop.To));
    }
}
