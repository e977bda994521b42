/*
 * Equips characters for actions that two play together, such as greetings, throws and take-downs,
 * and sets up places that offer them. Give hands a character the list of pairs, Against picks the
 * one that suits an opponent, and Offer builds a place for two. Template and Offer both get their
 * objects from Make, which joins two actions, one for each character, through one Meeting. States
 * supplies the animation states, whose names have to equal the action names that Part writes.
 */
using System.Collections.Concurrent;

namespace HollowHunt;

/// <summary>Lets others do something together with a character, and him with them.</summary>
public static class Company
{
    /// <summary>One of several, by lot.</summary>
    public const string Greet = "Greet";

    /// <summary>How much longer than a man's the legs of somebody are whom no man lifts.</summary>
    const float TooBig = 1.22f;

    /// <summary>Seconds for which somebody knows better who has been seized.</summary>
    const float OnGuard = 7;

    /// <summary>Metres from a place for two within which both have to be.</summary>
    const float Near = 3.4f;

    /// <summary>
    /// One object for each pair, shared by all characters, so nothing may change it for a single
    /// one.
    /// </summary>
    static readonly ConcurrentDictionary<Pair, SceneObject> templates = [];

    /// <summary>The states that bodies need for it.</summary>
    public static State[] States =>
    [
        .. Pairs.All.SelectMany(pair => new[] { pair.First, pair.Second }).Distinct()
            .Select(clip => new State(clip.Name, clip) { Next = [new("Grounded", .22f, "!Action Active")] }),
    ];

    /// <summary>
    /// Needs an Animator with a skeleton and a playerActionSystem on the character.
    /// </summary>
    public static void Give(SceneObject character)
    {
        // A second call changes nothing.
        if (character.Get<sharedActionSystem>() is not null) return;

        // At a stride of 1.3 only the throw over is switched off, as 1.3 isn't below TooBig; the
        // other pairs stay.
        float size = character.Get<Animator>().Skeleton.Stride;
        // Pairs with an Apart of 0 are looked for at places in the scene, the others start from a
        // template wherever the two stand. Only pairs that do harm check how the other one is
        // turned: a wrong side turns an attack from behind into the throw, and one from the front
        // into the take-down.
        sharedActionSystem shared = new()
        {
            sharedActionSystemInfoList = [.. Pairs.All.Select(pair => pair.Apart == 0 ? AtPlaces(pair) : new()
            {
                Name = pair.Name, sharedActionPrefab = Template(pair), sharedActionEnabled = pair != Pairs.ThrowOver || size < TooBig,
                checkCharacterOrientation = pair.Does != null, actionToPlayInFrontOfCharacter = !pair.FromBehind,
                // who asks for his front and finds his back, or the other way round
                useExtraSharedActionIfIncorrectOrientation = true,
                extraSharedActionIfIncorrectOrientationName = pair.FromBehind ? Pairs.ThrowOver.Name : Pairs.TakeDown.Name,
            })],
            useRandomSharedActionInfoListEnabled = true,
            randomSharedActionInfoList = [new() { Name = Greet, randomSharedActionNameList = [Pairs.ShakeHands.Name, Pairs.Embrace.Name] }],
        };
        var asks = new sharedActionSystemRemoteActivator { useFindObjectivesSystemToGetTarget = character.Get<findObjectivesSystem>() is not null };
        foreach (var part in (Component[])[shared, asks, new Touching()]) character.Add(part);
        var player = character.Get<playerActionSystem>();
        (player.mainSharedActionSystem, player.mainSharedActionSystemRemoteActivator) = (shared, asks);
    }

    /// <summary>
    /// What to ask of an opponent: who looks away is taken down, who reels on his feet is finished off, and anybody else is thrown,
    /// as far as a wall leaves room for it. Nothing while he lies, and nobody on his guard is thrown twice in a row.
    /// </summary>
    public static string Against(SceneObject attacker, SceneObject foe)
    {
        if (foe.Get<health>() is { BlowsPass: true }) return "";

        bool reels = foe.Get<Answer>() is { IsHeld: true };
        // Points from the foe to the attacker, level with the ground on which the foe stands.
        var way = (attacker.Transform.Position - foe.Transform.Position).OnPlane(foe.Transform.Up).Normalized;
        // Below 0 the attacker is behind him: a foe who faces north with the attacker to the south
        // gives -1. Reeling counts only from the front, and it passes over the guard. Somebody
        // seized at second 10 isn't thrown before second 17; without a Touching the comparison
        // with null is false, so he can be thrown.
        Pair[] choices = Vector3.Dot(foe.Transform.Forward, way) < 0 ? [Pairs.TakeDown]
            : reels ? [Pairs.KneeToHead, Pairs.ThrowOver]
            : Time.Now < foe.Get<Touching>()?.seizedAt + OnGuard ? [] : [Pairs.ThrowOver];
        var chest = foe.Transform.Position + foe.Transform.Up;
        // The sign of Room says on which side the space is needed: above 0 towards the attacker,
        // below 0 behind the foe. The first pair whose ray meets no ground wins, so a reeling foe
        // is thrown if the knee has no room, and "" means that none fits.
        return Array.Find(choices, pair => !Physics.Ray(chest, way * MathF.Sign(pair.Room), MathF.Abs(pair.Room), GameLayers.Ground,
            triggers: false))?.Name ?? "";
    }

    /// <summary>
    /// The name has to match that of the zone, which Offer takes from the same pair.
    /// </summary>
    static sharedActionSystem.sharedActionSystemInfo AtPlaces(Pair pair) => new()
    {
        Name = pair.Name, searchSharedActionZonesOnSceneEnabled = true, sharedActionNamesMustMatch = true
    };

    /// <summary>Has a place offer something to two: each has his spot there, and whoever comes near is told by his button.</summary>
    public static SceneObject Offer(Pair pair, (Vector3 Place, float Heading) first, (Vector3 Place, float Heading) second)
    {
        // Made anew instead of taken from the templates, because its spots are moved below.
        var made = Make(pair);
        var content = made.Get<sharedActionContent>();
        // The two go to fixed spots here, so the place mustn't be shifted or turned to fit them.
        content.adjustPositionToSecondCharacter = content.alignMainSharedActionGameObjectToBothCharacters = false;
        foreach (var (part, (place, heading)) in new[] { (content.firstCharacterActionSystem, first), (content.secondCharacterActionSystem, second) })
            part.Transform.SetLocalPose(place, Quaternion.Euler(0, heading, 0));
        // The trigger reaches 3.4 * 0.7 = 2.38 metres, less than the zone allows, so the button
        // isn't offered at the very edge. The zone, the content and the trigger have to stay under
        // one object, so that they move together.
        return new(pair.Name + " for two")
        {
            new sharedActionZone
            {
                sharedActionName = pair.Name, mainSharedActionContent = content, setPlayerAsFirstCharacter = true, maxDistanceToUseSharedActionZone = Near,
                useMinDistanceToActivateActionSecondCharacter = true, minDistanceToActivateActionSecondCharacter = Near,
            },
            made,
            new SceneObject("Offer")
            {
                Layer = GameLayers.Unseen,
                Parts =
                [
                    new SphereCollider { Radius = Near * .7f, IsTrigger = true },
                    new sharedActionZoneTrigger
                    {
                        sharedActionZoneNameOnEnter = pair.Name, enableSharedActionRemoteActivatorOnTriggerEnter = true,
                        disableSharedActionRemoteActivatorOnTriggerExit = true, useTagList = true, tagList = ["Player"],
                    },
                ],
            },
        };
    }

    /// <summary>
    /// Two threads that ask at once may both build one, but only one is kept and given to both.
    /// </summary>
    static SceneObject Template(Pair pair) => templates.GetOrAdd(pair, static pair =>
    {
        // nobody waits for them in the middle of a throw
        if (Drawing.Painter != null) Background.Prepare(() => Array.ForEach(pair.Heard, static heard => heard.What.Prepare()));
        return Make(pair);
    });

    static SceneObject Make(Pair pair)
    {
        sharedActionContent content = new()
        {
            adjustPositionToSecondCharacter = true, alignMainSharedActionGameObjectToBothCharacters = true,
            matchPositionUsedOnAction = true, adjustMatchPositionOnFirstCharacter = true, adjustMatchPositionOnSecondCharacter = true,
        };
        // Made before the two actions, because their events call its methods.
        Meeting meeting = new() { pair = pair, content = content };
        content.firstCharacterActionSystem = Part(pair, pair.First, meeting, isFirst: true);
        content.secondCharacterActionSystem = Part(pair, pair.Second, meeting, isFirst: false);
        SceneObject template = new(pair.Name)
        {
            content, meeting,
            new SceneObject("First") { Position = pair.FirstPlace, Angles = new(0, 180, 0), Parts = [content.firstCharacterActionSystem] },
            new SceneObject("Second") { Angles = new(0, pair.SecondTurn, 0), Parts = [content.secondCharacterActionSystem] },
        };
        // Each character is drawn to the transform of "First" or "Second", so this waits until the
        // parts belong to them. Part gives each action just one info, hence the 0.
        foreach (var part in (actionSystem[])[content.firstCharacterActionSystem, content.secondCharacterActionSystem])
            part.actionInfoList[0].positionToAdjustPlayer = part.Transform;
        return template;
    }

    static actionSystem Part(Pair pair, Clip clip, Meeting meeting, bool isFirst)
    {
        // Who falls is let go just after the blow: with At at 1.2 his action lasts 1.3 seconds,
        // whatever the length of his clip. The tenth of a second lets the blow come before the
        // action ends. Otherwise a clip of 3 seconds gives 2.82.
        bool falls = !isFirst && pair.Does is { Falls: true };
        actionSystem action = new()
        {
            categoryName = "Together", canStopPreviousAction = pair.Finishes && !isFirst, actionsCanBeUsedOnFirstPerson = true, sendCurrentPlayerOnEvent = true,
                eventToSendCurrentPlayer = new() { meeting.Expect },
        };
        // Input, movement and the AI are paused for the action and given back at its end. Gravity
        // and collider are off only for the first one in a pair that climbs, and only the second
        // one of a harmful pair shows no reaction to damage.
        actionSystem.actionInfo info = new()
        {
            Name = pair.Name, useActionName = true, actionName = clip.Name, animationDuration = falls ? pair.Does.Value.At + .1f : clip.Length * .94f,
            useInteractionButtonToActivateAnimation = false, ignoreAnimationTransitionCheck = true, resumePlayerAfterAction = true, removeActionOnEnd = true,
            pausePlayerActionsInput = true, removePlayerMovementInputValues = true, pauseInteractionButton = true, pauseStrafeState = true,
            pauseAIOnActionStart = true, resumeAIOnActionEnd = true, setMoveNavMeshPaused = true,
            disableIKOnFeet = false, disableHeadBob = false, pauseHeadBob = false, pausePlayerCameraMouseWheel = false,
            keepWeaponsDuringAction = true, drawWeaponsAfterAction = true,
            hideMeleWeaponMeshOnAction = pair.Does == null, disableDamageReactionDuringAction = !isFirst && pair.Does != null,
            usePositionToAdjustPlayer = true, adjustPlayerPositionSpeed = Meeting.Pace,
            useRaycastToAdjustPositionToAdjustPlayer = true, layerForRaycast = GameLayers.Ground,
            useNewCameraStateOnActionStart = true, newCameraStateNameOnActionStart = BesideBoth.View, setPreviousCameraStateOnActionEnd = true,
            disablePlayerGravity = isFirst && pair.Climbs, disablePlayerCollider = isFirst && pair.Climbs,
            useEventInfoList = true,
        };
        // Both characters report their beginning to the same meeting, but the blow is struck only
        // from the action of the one who suffers it.
        info.eventInfoList.Add(At(0, meeting.Begin));
        if (!isFirst && pair.Does is { } harm) info.eventInfoList.Add(At(harm.At, meeting.Strike));
        action.actionInfoList.Add(info);
        return action;
    }

    static actionSystem.eventInfo At(float seconds, Action<SceneObject> call) =>
        new() { delayToActivate = seconds, sendCurrentPlayerOnEvent = true, eventToSendCurrentPlayer = new() { call } };
}
