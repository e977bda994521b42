using static Qorvel.turnBasedCombatSystem;
using static Qorvel.turnBasedCombatTeamPositionsInfoData;

namespace HollowHunt;

/// <summary>Where a fight by turns stands, and what it is seen from: made around the player wherever one begins.</summary>
public class FightStage : Behaviour
{
    const int MostInTeam = 4;

    /// <summary>Metres between neighbours, and from the player to both lines.</summary>
    const float Apart = 1.9f, Own = -1.6f, Theirs = 4.4f;

    static readonly Vector3 middle = new(0, 1.1f, (Own + Theirs) / 2);

    /// <summary>Each named after what is going on; the eyes, and what they look at.</summary>
    static readonly (string Name, Vector3 Eyes, Vector3 At, bool IsCut)[] views =
    [
        ("Default Turn Based Combat Camera", new(-3.5f, 2.45f, -5.2f), middle + new Vector3(-.1f, -.3f, -.2f), true),
        (Choosing, new(-3.5f, 2.45f, -5.2f), middle + new Vector3(-.1f, -.3f, -.2f), true),
        (Acting, new(-5.3f, 1.75f, .5f), middle + new Vector3(.4f, -.15f, .7f), false),
        (Opposed, new(4.4f, 2, -4.2f), middle + new Vector3(-.4f, -.2f, -.3f), true),
        (Won, new(1.7f, 1.35f, 2.9f), new(0, 1.1f, Own), false),
        (Lost, new(-2.6f, 4.6f, -4.4f), new(0, 0, -.9f), false),
    ];

    const string Choosing = "Choosing", Acting = "Acting", Opposed = "Opponents' turn", Won = "Won", Lost = "Lost", Close = "Blows";

    public turnBasedCombatSystem system;

    string shown;
    bool wasActive;

    public static SceneObject Make()
    {
        turnBasedCombatSystem system = new()
        {
            layerToAdjustToGround = GameLayers.Ground, minWaitTimeToActiveCombatOnSpotted = 1,
            turnBasedCombatTeamPositionsInfoDataList = [.. Enumerable.Range(1, MostInTeam).SelectMany(size => new[] { Line(size, true), Line(size, false) })],
        };
        SceneObject stage = new(turnBasedCombatSystem.getMainManagerName()) { system, new FightStage { system = system } };
        foreach (var (name, eyes, at, isCut) in views)
        {
            SceneObject point = new(name);
            point.Transform.SetLocalPose(eyes, Quaternion.Look(at - eyes));
            stage.Add(point);
            system.turnBasedCombatCameraInfoList.Add(new()
            {
                Name = name, cameraPosition = point.Transform, smoothCameraMovement = !isCut, fixedLerpMovementSpeed = 1.7f
            });
        }
        system.turnBasedCombatCameraInfoList.Add(new()
        {
            Name = system.defaultCameraStateNameOnReturnCameraToPlayer, setCameraBackToPlayer = true, smoothCameraMovement = false
        });
        SceneObject beside = new(Close);
        stage.Add(beside);
        system.turnBasedCombatCameraInfoList.Add(new() { Name = Close, cameraPosition = beside.Transform, fixedLerpMovementSpeed = 2.2f });
        return stage;
    }

    /// <summary>Slightly bent, so that nobody hides his neighbour.</summary>
    static turnBasedCombatTeamPositionsInfoData Line(int size, bool ofPlayer) => new()
    {
        Name = $"{(ofPlayer ? "Player's team" : "Opponents")} of {size}", usedForPlayerTeam = ofPlayer,
        turnBasedCombatCharacterPositionsInfoList =
        [
            .. Enumerable.Range(0, size).Select(place => place - (size - 1) / 2f).Select(aside => new turnBasedCombatCharacterPositionsInfo
            {
                positionValue = new(aside * Apart, 0, ofPlayer ? Own - MathF.Abs(aside) * .3f : Theirs + MathF.Abs(aside) * .3f),
                rotationValue = new(0, ofPlayer ? 0 : 180, 0),
            })
        ],
    };

    protected override void OnFrame()
    {
        bool isActive = system.turnBasedCombatActive;
        if (isActive != wasActive)
        {
            wasActive = isActive;
            shown = isActive ? Choosing : null;
            if (isActive) KeepOutOfWalls();
        }
        if (!isActive || system.mainTurnBasedCombatUISystem is not { } fight) return;

        string wanted = fight switch
        {
            { combatFinished: true, combatWinned: true } => Won,
            { combatFinished: true } => Lost,
            { currentCharacterInfo.mainGameObject: { IsDestroyed: false } one } when one.Get<Deeds>() is { Attacked: not null } => Close,
            { currentTurnForPlayerTeam: false } => Opposed,
            // whoever stays where he is is best seen from where he was told to
            { playingCommandActive: true, currentCommandInfo.selectTargetForCommand: true } => Acting,
            _ => Choosing,
        };
        if (wanted == shown) return;

        shown = wanted;
        if (wanted == Close)
        {
            var deeds = fight.currentCharacterInfo.mainGameObject.Get<Deeds>();
            if (deeds.AttacksFromAfar) StandBehind(deeds.Transform, deeds.Attacked);
            else StandBeside(deeds.Transform, deeds.Attacked);
        }
        system.setCameraState(wanted);
    }

    /// <summary>Metres to the side and back from which blows are seen, the best first: from beside both, and over a shoulder.</summary>
    static readonly Vector2[] near = [new(2.3f, 1.7f), new(1.45f, 2.7f)];

    /// <summary>Rather on the side from which the fight is seen already, and where nobody else stands before the eyes.</summary>
    void StandBeside(Transform striker, SceneObject struck)
    {
        var way = (striker.Position - struck.Transform.Position).WithY(0).Normalized;
        var aside = Vector3.Cross(Vector3.Up, way);
        var between = struck.Transform.Position + way * .5f + Vector3.Up * 1.15f;
        if (Vector3.Dot(system.mainCamera.Transform.Position - between, aside) < 0) aside = -aside;
        var others = system.mainTurnBasedCombatUISystem.fullCharacterOnCombatList.FindAll(one => one != null && one != struck && one.Transform != striker);
        var eyes = near.SelectMany(from => new[] { aside, -aside }.Select(side => between + side * from.X + way * from.Y + Vector3.Up * .35f))
            .Select(place => BeforeWalls(between, place)).MinBy(place => others.Sum(one => Hides(place, between, one.Transform.Position)));
        Look(eyes, between);
    }

    /// <summary>Over the shoulder of whoever aims.</summary>
    void StandBehind(Transform who, SceneObject aimedAt)
    {
        const float Back = 1.9f, Aside = .85f, High = 1.75f;
        Vector3 at = aimedAt.Transform.Position + Vector3.Up, way = (at - who.Position).WithY(0).Normalized;
        var aside = Vector3.Cross(Vector3.Up, way) * Aside;
        if (Vector3.Dot(system.mainCamera.Transform.Position - who.Position, aside) < 0) aside = -aside;
        Look(BeforeWalls(who.Position + Vector3.Up * High, who.Position + Vector3.Up * High + aside - way * Back), at);
    }

    void Look(Vector3 eyes, Vector3 at) => system.turnBasedCombatCameraInfoList.Find(static view => view.Name == Close).cameraPosition
        .SetPose(eyes, Quaternion.Look(at - eyes));

    /// <returns>The larger somebody is in the picture, the more; 0 if he isn't in it.</returns>
    static float Hides(Vector3 eyes, Vector3 seen, Vector3 somebody)
    {
        const float Wide = 42, Large = 3.2f;
        var way = (somebody - eyes).WithY(0);
        return way.Length() < Large && Vector3.Angle(way, (seen - eyes).WithY(0)) < Wide ? Large - way.Length() : 0;
    }

    void KeepOutOfWalls()
    {
        var from = Transform.ToWorldPoint(middle);
        for (int i = 0; i < views.Length; i++)
            system.turnBasedCombatCameraInfoList[i].cameraPosition.Position = BeforeWalls(from, Transform.ToWorldPoint(views[i].Eyes));
    }

    static Vector3 BeforeWalls(Vector3 from, Vector3 eyes)
    {
        var way = eyes - from;
        float far = way.Length();
        if (Physics.Ray(from, way, out var wall, far + .3f, GameLayers.Ground, triggers: false)) far = MathF.Max(wall.Distance - .3f, .5f);
        return from + way.Normalized * far;
    }
}
