namespace HollowHunt;

/// <summary>A painted man who shows whoever doesn't aim at him only his edge, and turns away again before long.</summary>
public class Duellist : Behaviour
{
    /// <summary>Seconds for which he faces one, and then doesn't; and in which he turns.</summary>
    const float Faces = 1.5f, Rests = 1.1f, Turns = .16f;

    static readonly Material
        coat = new() { Surface = SurfaceKind.Wood, Color = new(.1f, .13f, .17f), Wear = .25f },
        skin = new() { Surface = SurfaceKind.Wood, Color = new(.78f, .6f, .45f), Wear = .2f },
        shirt = new() { Surface = SurfaceKind.Wood, Color = new(.86f, .82f, .72f), Wear = .2f },
        heart = new() { Surface = SurfaceKind.Wood, Color = new(.75f, .1f, .07f) };

    static readonly Sound swivels = Blows.Wood("duellist", 210, .5f);

    public simpleFireWeaponsConditionSystem aims;

    bool isAimedAt;
    float since, turned;

    /// <summary>He looks back to the spot's back, where the counter is.</summary>
    internal static void Put(Site at)
    {
        Duellist own = new();
        own.aims = new()
        {
            conditionCheckEnabled = true, checkIfCurrentWeapon = true, checkIfAimingWeapon = true,
            eventOnConditionComplete = { { own.Notice, true } }, eventOnConditionNotComplete = { { own.Notice, false } },
        };
        at.Tube(Stuffs.Iron, default, new(0, .2f, 0), .05f, sides: 8).Tube(Stuffs.Iron, default, new(0, .03f, 0), .3f, sides: 18);
        TippingTarget falls = new();
        SceneObject middle = new("Middle") { Position = new(0, 1.2f, 0) };
        var board = new Site();
        Figure(board);
        at.Prepare(swivels).Put(new("Duellist")
        {
            Position = new(0, .18f, 0), Parts = [own, own.aims, new SceneObject("Board")
            {
                Parts = [falls, new health { healthAmount = 1, placeToShoot = middle.Transform, deadFuncionCall = { falls.Tip } }, middle,
                    new BoxCollider { Center = new(0, 1.05f, 0), Size = new(.46f, 1.5f, .04f) }, .. board.Finish()]
            }],
        });
    }

    /// <summary>Seen from both sides.</summary>
    static void Figure(Site own)
    {
        const float thick = .035f;
        own.Box(coat, new(0, 1.02f, 0), new(.44f, .62f, thick)).Tube(skin, new(0, 1.56f, -thick / 2), new(0, 1.56f, thick / 2), .125f, sides: 20)
            .Box(skin, new(0, 1.38f, 0), new(.1f, .12f, thick)).Box(coat, new(0, 1.68f, 0), new(.44f, .035f, thick * 1.3f))
            .Box(coat, new(0, 1.76f, 0), new(.24f, .16f, thick * 1.2f));
        foreach (int side in (int[])[-1, 1])
            own.Box(coat, new(side * .12f, .36f, 0), new(.17f, .72f, thick)).At(side * .27f, 1.06f, 0).Turned(roll: side * 10).Box(coat, default,
                new(.11f, .56f, thick * .9f));
        foreach (int face in (int[])[-1, 1])
            own.Box(shirt, new(0, 1.16f, face * thick * .52f), new(.13f, .3f, .004f))
                .Tube(heart, new(-face * .12f, 1.17f, face * thick * .5f), new(-face * .12f, 1.17f, face * (thick * .5f + .005f)), .045f, sides: 14);
    }

    void Notice(bool state) => isAimedAt = state;

    protected override void OnFrame()
    {
        aims.mainIKWeaponSystem = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerComponentsManager>().mainPlayerWeaponsManager?.currentIKWeapon;
        aims.checkIfConditionComplete();
        since = isAimedAt ? since + Time.FrameTime : 0;
        bool faces = isAimedAt && Maths.Repeat(since, Faces + Rests) < Faces;
        if (turned == (faces ? 1 : 0)) return;

        if (turned is 0 or 1) Sounds.PlayAt(swivels, Transform.Position, nearDistance: 5, farDistance: 60);
        turned = Maths.MoveTowards(turned, faces ? 1 : 0, Time.FrameTime / Turns);
        Transform.LocalRotation = ahead * Quaternion.Euler(0, Maths.Lerp(90, 0, Maths.SmoothStep(turned)), 0);
    }

    Quaternion ahead;

    protected override void OnStart()
    {
        ahead = Transform.LocalRotation;
        Transform.LocalRotation = ahead * Quaternion.Euler(0, 90, 0);
    }
}
