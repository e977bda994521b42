namespace HollowHunt;

/// <summary>What a player's key does with a weapon in his hand: the next blow of its row, or the one that fits his run or his jump.</summary>
public class Swing : Behaviour
{
    /// <summary>Metres a second from which on he strikes out of a run.</summary>
    public const float Runs = 2.6f;

    /// <summary>Metres within which a leap is bent to somebody, how far before him it ends, the seconds
    /// that it takes, and metres a second by which it is bent, beside those with which he leaves him.</summary>
    const float Near = 3.2f, Before = 1, Takes = .4f, Bent = 3.5f;

    /// <summary>Degrees a second by which he turns to him in the air.</summary>
    const float Turns = 900;

    /// <summary>Seconds after which a blow from above takes him down with it, and by how much faster in each frame.</summary>
    const float Hangs = .2f, Pull = .5f;

    /// <summary>Seconds after which a blow that has met nothing goes for what stands low before him, and the middle of where that is.</summary>
    const float Lower = .1f;
    static readonly Vector3 low = new(0, .45f, .65f), lowSize = new(.4f, .8f, .9f);

    /// <summary>The key for what only some weapons can do; others are thrown with it.</summary>
    public const string Art = "Throw it or call it back";

    /// <summary>Seconds in which a blow is over.</summary>
    const float Patience = 1.5f;

    /// <summary>Seconds without anything to strike with, after which he has his other weapons at hand again.</summary>
    const float Misses = .5f;

    public airAttackToLandSystem plunge;

    playerComponentsManager hub;
    playerController who;
    grabbedObjectMeleeAttackSystem blades;
    Routine falling, changing;
    float hurtsSince, armedAt;
    readonly List<Collider> below = [];

    public static void Give(playerComponentsManager character)
    {
        airAttackToLandSystem plunge = new()
        {
            downForceAmount = Pull, minDistanceToDetectGround = .5f, raycastLayermask = GameLayers.Ground, playerTransform = character.Transform
        };
        // a blow from above brings more out of a rock than one that only meets it
        searchMeleeSurfaceSystem ground = new()
        {
            layerToCheck = GameLayers.Ground, playerTransform = character.Transform, checkForMaterialsZoneToExtract = true, maxDetectionDistanceToExtract = 3,
            useMaxMaterialZonesToExtractAtSameTime = true, maxMaterialZonesToExtractAtSameTime = 1,
        };
        searchMeleeSurfaceSystem hidden = new() { layerToCheck = GameLayers.Ground, playerTransform = character.Transform, maxDistanceToHiddenSurfaces = 1.6f };
        plunge.eventOnEndAttack.Add(ground.checkSurfaceDown);
        plunge.eventOnEndAttack.Add(hidden.checkHiddenSurfacesDown);
        character.SceneObject.Add(ground);
        character.SceneObject.Add(hidden);
        character.SceneObject.Add(plunge);
        character.SceneObject.Add(new Swing { plunge = plunge });
    }

    protected override void OnStart()
    {
        hub = Get<playerComponentsManager>();
        (who, blades) = (hub.mainPlayerController, hub.mainGrabbedObjectMeleeAttackSystem);
        plunge.mainPlayerController = who;
    }

    protected override void OnFrame()
    {
        if (blades.currentMeleeWeapon?.mainHitCombat is not { currentlyEnabled: true } edge) hurtsSince = 0;
        else if (hurtsSince == 0) hurtsSince = Time.Now;
        else if (Time.Now >= hurtsSince + Lower)
        {
            hurtsSince = float.PositiveInfinity;
            if (edge.detectedObjectList.Count == 0) StrikeLow(edge);
        }
        LeaveWithoutBlade();
    }

    /// <summary>Whoever has dropped his last one, or broken it, would draw nothing any more.</summary>
    void LeaveWithoutBlade()
    {
        if (hub.mainMeleeWeaponsGrabbedManager is not { meleeWeaponsGrabbedManagerActive: true } carried
            || carried.getCurrentNumberOfWeaponsAvailable() > 0 || carried.isCurrentWeaponThrown()) armedAt = Time.Now;
        else if (Time.Now > armedAt + Misses && hub.mainPlayerStatesManager is { } states) states.LayDown(states.currentPlayersModeName, drawsGun: false);
    }

    /// <summary>Blows go at the height of a chest, and over a barrel.</summary>
    void StrikeLow(hitCombat edge)
    {
        Physics.OverlapBox(Transform.ToWorldPoint(low), lowSize / 2, Transform.Rotation, below, edge.layerMask & GameLayers.Ground, triggers: false);
        edge.checkTriggerInfo(below.Find(thing => applyDamage.getCharacterOrVehicle(thing.SceneObject)?.Get<health>() is { dead: false }), true);
    }

    public void Strike()
    {
        if (!who.playerOnGround)
        {
            blades.activateGrabbedObjectMeleeAttack(ArmedBlows.Falling);
            if (!blades.attackInProcess) return;

            StartRoutine(ref falling, Fall(BendLeap()));
            return;
        }
        bool runs = !blades.attackInProcess && Vector3.Dot(who.mainRigidbody.Velocity, Transform.Forward) > Runs;
        blades.activateGrabbedObjectMeleeAttack(runs ? ArmedBlows.Running : ArmedBlows.Next);
    }

    /// <summary>Some weapons can be used in several ways, each with an art of its own.</summary>
    public void ChangeWay()
    {
        if (changing is { IsRunning: true }) return;

        // a blow that has begun is his last one in the old way
        StartRoutine(ref changing, AfterBlow());

        IEnumerator<Wait> AfterBlow()
        {
            for (float until = Time.Now + Patience; blades.attackInProcess && Time.Now < until;) yield return Wait.Frame;
            if (blades.attackInProcess || !blades.carryingObject) yield break;

            int before = blades.currentAttackInfoTemplateIndex;
            blades.inputSetNextMeleeWeaponAttackInfoTemplate();
            blades.inputSetNextExtraActionOnMeleeWeapon();
            int now = blades.currentAttackInfoTemplateIndex;
            if (now == before) hub.mainUsingDevicesSystem?.checkShowObjectMessage("There is only one way to use it", 1.6f);
            else TellWay(1.8f);
        }
    }

    /// <summary>How he strikes with it now, and which key its art has.</summary>
    /// <param name="stays">Seconds.</param>
    public void TellWay(float stays)
    {
        if (blades.currentGrabbedWeaponInfo?.meleeWeaponAttackInfoList.ElementAtOrDefault(blades.currentAttackInfoTemplateIndex) is not { } way) return;

        string text = Translation.Of(way.Name);
        if (blades.currentMeleeWeapon is { useExtraActions: true } weapon)
            text += $"   {inputManager.Instance?.LabelOf(Art) ?? ""}: "
                + Translation.Of(weapon.extraActionMeleeWeaponInfoList[weapon.currentExtraActionIndex].Name);
        hub.mainUsingDevicesSystem?.checkShowObjectMessage(text, stays);
    }

    /// <summary>From behind one looks past whom one fights, and would jump past him as well, or away from him.</summary>
    /// <returns>Whom it leads to; null for nobody.</returns>
    Transform BendLeap()
    {
        if (Get<matchPlayerToTargetSystem>()?.getCurrentTargetToMatchPosition() is not { } target) return null;

        var way = (target.Position - Transform.Position).OnPlane(Transform.Up);
        if (way.Length() > Near) return null;

        var flies = who.mainRigidbody.Velocity.OnPlane(Transform.Up);
        float leaves = MathF.Max(-Vector3.Dot(flies, way.Normalized), 0);
        var wanted = way.Normalized * MathF.Max(way.Length() - Before, 0) / Takes;
        who.addExternalForce((wanted - flies).ClampLength(Bent + leaves));
        return target;
    }

    IEnumerator<Wait> Fall(Transform to)
    {
        for (float until = Time.Now + Hangs; Time.Now < until;)
        {
            if (to != null) TurnTo(to);
            yield return Wait.Frame;
        }
        if (!who.playerOnGround && blades.attackInProcess) plunge.activateAirAttackToLand();
    }

    void TurnTo(Transform target)
    {
        float angle = Vector3.SignedAngle(Transform.Forward, (target.Position - Transform.Position).OnPlane(Transform.Up), Transform.Up),
            most = Turns * Time.FrameTime;
        Transform.Rotation = Quaternion.About(Transform.Up, Math.Clamp(angle, -most, most)) * Transform.Rotation;
    }
}
