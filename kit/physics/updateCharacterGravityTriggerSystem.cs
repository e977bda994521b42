namespace Qorvel;

/// <summary>A zone in which the player's up follows that of a transform: a deck that heels over, a room that turns.</summary>
public class updateCharacterGravityTriggerSystem : Behaviour
{
    public bool updateGravityEnabled = true;
    public string playerTag = "Player";
    /// <summary>Leaves alone whoever stands on another side than that of the transform.</summary>
    public bool ignoreUpdateGravityIfCharacterHasDifferentDirection;
    /// <summary>Degrees.</summary>
    public float maxGravityAngleDifference;
    public bool ignoreRecalculateSurface;
    /// <summary>The zone's own when empty.</summary>
    public Transform gravityDirectionTransform;

    readonly List<SceneObject> led = [];

    protected override void OnTriggerEnter(Collider other) => Check(other, true);
    protected override void OnTriggerExit(Collider other) => Check(other, false);

    // a zone that is gone leads nobody
    protected override void OnDisable()
    {
        foreach (var character in led.ToArray())
            if (character is { ActiveInScene: true }) checkObjectOnGravitySystem(character, false);
    }

    public void checkObjectOnGravitySystem(SceneObject character, bool isEnter)
    {
        // whoever gets up again in here comes in then
        if (character == null || character.Tag != playerTag || character.Get<playerComponentsManager>() is not { mainGravitySystem: { dead: false } gravity })
            return;

        if (gravityDirectionTransform == null) gravityDirectionTransform = Transform;
        bool differs = ignoreUpdateGravityIfCharacterHasDifferentDirection
            && Vector3.Angle(gravity.getCurrentNormal(), gravityDirectionTransform.Up) > maxGravityAngleDifference + .001f;
        // who was let in is let out, however he stands by now
        if (isEnter ? differs : !gravity.IsLedBy(gravityDirectionTransform)) return;

        led.Remove(character);
        if (isEnter) led.Add(character);
        gravity.setUpdateCurrentNormalByExternalTransformState(isEnter, gravityDirectionTransform, ignoreRecalculateSurface);
    }

    void Check(Collider other, bool isEnter)
    {
        if ((updateGravityEnabled || !isEnter) && other is { IsTrigger: false }) checkObjectOnGravitySystem(other.SceneObject, isEnter);
    }
}
