namespace HollowHunt;

/// <summary>Powers and weapons don't share a hand. When it aims a power it is stretched out with its palm ahead.</summary>
public class CastingHand : Behaviour
{
    /// <summary>Metres from the shoulder to the wrist, and by which it is moved in and up from there.</summary>
    const float Stretched = .5f, Inwards = .06f, Up = -.04f;

    public otherPowers powers;
    public Transform reach;

    bool wasArmed;
    /// <summary>Seconds.</summary>
    float held;
    playerComponentsManager hub;
    playerInputManager input;

    internal static void Give(playerComponentsManager character)
    {
        var limbs = character.mainIKSystem;
        SceneObject reach = new("Reach of a power");
        character.SceneObject.Add(reach);
        limbs.currentHandIKPos = Mark("Hand now", default, default);
        limbs.currentElbowIKPos = Mark("Elbow now", default, default);
        // Y leads ahead, Z down
        limbs.rightHandIKPos = Hand(1);
        limbs.leftHandIKPos = Hand(-1);
        limbs.rightElbowIKPos = Mark("Right elbow", new(.45f, .2f, .3f), default);
        limbs.leftElbowIKPos = Mark("Left elbow", new(-.45f, .2f, .3f), default);
        limbs.layer = GameLayers.Ground;
        character.SceneObject.Add(new CastingHand { powers = character.mainOtherPowers, reach = reach.Transform });

        // fingers up, the back of the hand to its owner
        Transform Hand(int side) => Mark(side > 0 ? "Right hand" : "Left hand", new(side * (.2f - Inwards), Stretched, -Up),
            Quaternion.Look(new(0, .35f, -1), -Vector3.Up));

        Transform Mark(string name, Vector3 place, Quaternion turn)
        {
            SceneObject mark = new(name);
            mark.Transform.SetLocalPose(place, turn == default ? Quaternion.Identity : turn);
            reach.Add(mark);
            return mark.Transform;
        }
    }

    /// <summary>Where powers leave it.</summary>
    internal static SceneObject Palm(playerComponentsManager character, Bone hand)
    {
        SceneObject palm = new("Palm") { Position = Arming.HandFrame(hand) * new Vector3(0, -.05f, .07f) };
        character.Transform.FindBelow(Skeleton.NameOf(hand)).SceneObject.Add(palm);
        return palm;
    }

    // whoever has nothing else begins with powers at hand, before this has begun
    protected override void OnCreate() => (hub, input) = (Get<playerComponentsManager>(), Get<playerInputManager>());

    /// <summary>Whatever else he had in his hands comes back afterwards.</summary>
    public void TakeUpOrLayDown()
    {
        var states = hub.mainPlayerStatesManager;
        bool had = powers.powersModeActive;
        // an aimed power would hold on to its mode
        if (had) Follow(false);
        if (had) states.LayDown(Powers.Mode);
        else if (states.currentPlayersModeName == Powers.Mode) Follow(true);
        else states.TakeUp(Powers.Mode);
    }

    /// <summary>The numbers choose powers then, and not what is in the bag.</summary>
    public void Follow(bool state)
    {
        powers.setPowersModeState(state);
        // he couldn't turn them off any more
        if (!state) hub.mainPlayerAbilitiesSystem.deactivateAllAbilites();
        hub.mainPlayerAbilitiesSystem.setAbilitesModeActiveState(state);
        if (hub.mainInventoryManager?.mainInventoryQuickAccessSlotsSystem is { } row) row.quickAccessInputNumberKeysPaused = state;
    }

    /// <summary>A gamepad's bumper has other uses until a stick points at something; what that could be is seen before.</summary>
    public void ShowWheel()
    {
        const float points = .5f, shows = .2f;
        held += Time.RealFrameTime;
        if (!input.ShowsGamepad || input.getRealMouseGamepadAxisInput().Length() >= points)
            powers.powersManager.inputOpenOrClosePowersWheel(true);
        else if (held > shows) powers.powersManager.showPowersWheel(true);
    }

    public void HideWheel()
    {
        held = 0;
        powers.powersManager.inputOpenOrClosePowersWheel(false);
        powers.powersManager.showPowersWheel(false);
    }

    protected override void OnFrame()
    {
        const While armed = While.Gun | While.Blade | While.Bow | While.Fists;
        bool isArmed = (input.Now & armed) != 0;
        // what he still puts away doesn't count
        if (powers is { powersModeActive: true, usedByAI: false } && isArmed && !wasArmed)
        {
            Follow(false);
            // a bow belongs to no way of its own
            if (hub.mainPlayerStatesManager.currentPlayersModeName == Powers.Mode) hub.mainPlayerStatesManager.LayDown(Powers.Mode, drawsGun: false);
        }
        wasArmed = isArmed;
    }

    protected override void OnAfterFrame()
    {
        if (!hub.mainIKSystem.usingArms) return;

        var animator = Get<Animator>();
        var (left, right) = (animator.GetBone(Bone.LeftUpperArm).Position, animator.GetBone(Bone.RightUpperArm).Position);
        var ahead = powers.mainCameraTransform.Forward;
        reach.SetPose((left + right) / 2, Quaternion.Look(-Vector3.Cross(ahead, Vector3.Cross(Transform.Up, ahead)).Normalized, ahead));
    }
}
