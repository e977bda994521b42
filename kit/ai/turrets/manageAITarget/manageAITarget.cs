namespace Qorvel;

/// <summary>Finds the enemies around a turret, and tells it by messages when it has one in its sights and when nobody is left.</summary>
public partial class manageAITarget : Behaviour
{
    /// <summary>How fast the eye turns to whom it watches.</summary>
    const float EyeSpeed = 10;

    /// <summary>The eye.</summary>
    public Transform rayCastPosition;
    /// <summary>Whoever comes into this ball is noticed.</summary>
    public SphereCollider fovTrigger;
    /// <summary>Its own, when empty.</summary>
    public characterFactionManager factionManager;
    public characterStateIconSystem characterStateIconManager;
    public string surprisedCharacterStateName = "Surprised", wonderingCharacterStateName = "Wondering";

    [RunTime] public bool onSpotted, paused;
    [RunTime] public SceneObject enemyToShoot;
    /// <summary>Where to aim, on its target or on whom it suspects.</summary>
    [RunTime] public Transform placeToShoot;
    [RunTime] public bool targetIsCharacter, targetIsVehicle;
    /// <summary>How quickly it makes up its mind.</summary>
    [RunTime] public float speedMultiplier = 1;

    float originalFOVRadius;

    protected override void OnStart()
    {
        factionManager ??= Get<characterFactionManager>();
        originalFOVRadius = fovTrigger?.Radius ?? 0;
        // there is nothing to hack on a friend
        if (hackDevice is { Active: true } && SceneObject.Tag == "friend") hackDevice.Active = false;
    }

    protected override void OnFrame()
    {
        if (paused || hacking) return;

        ChooseTarget();
        if (onSpotted) TurnEyeTo(placeToShoot);
        else CheckThreat();
    }

    /// <summary>Who came while it was paused is noticed afterwards.</summary>
    public void pauseAI(bool state)
    {
        if (paused == state) return;

        paused = state;
        if (!state) LookAround();
    }

    public void setAIStateToDead()
    {
        resetCheckThreatValues();
        Enabled = false;
    }

    public void setCharacterStateIcon(string stateName) => characterStateIconManager?.setCharacterStateIcon(stateName);
    public void disableCharacterStateIcon() => characterStateIconManager?.disableCharacterStateIcon();

    /// <summary>As if everything near had just come.</summary>
    void LookAround()
    {
        if (fovTrigger == null) return;

        fovTrigger.Enabled = false;
        fovTrigger.Enabled = true;
    }

    void TurnEyeTo(Transform place)
    {
        if (place == null || rayCastPosition == null) return;

        var turn = Quaternion.Look(place.Position - rayCastPosition.Position, Transform.Up);
        rayCastPosition.Rotation = Quaternion.Blend(rayCastPosition.Rotation, turn, Maths.Approach(EyeSpeed, Time.FrameTime));
    }
}
