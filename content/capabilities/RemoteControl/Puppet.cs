/*
 * Lets a player steer a character that otherwise has a mind of its own. Give wires the parts
 * together: the keys call Begin and End when control starts and stops, and these switch the
 * overrides of playerController and AINavMesh.
 */
namespace HollowHunt;

/// <summary>Somebody whom a player can take over. His own mind rests meanwhile.</summary>
public class Puppet : Behaviour
{
    public Transform view;

    playerController who;
    bool isLed;

    public static SceneObject Give(SceneObject character)
    {
        var who = character.Get<playerController>();
        float high = who.capsule.Height;
        Actions.Add(character, "Shove", Clips.Shove.Length * .9f, onTheWay: true);
        Shove shove = new();
        Puppet puppet = new();
        var keys = Remote.Keys(jump: new() { who.inputJump }, run: new() { who.inputStartToRun }, walk: new() { who.inputStopToRun },
            crouch: new() { who.inputCrouch }, act: new() { shove.Begin });
        keys.isPlayerController = true;
        (keys.startOverrideFunction, keys.stopOverrideFunction) = (new() { puppet.Begin }, new() { puppet.End });
        var eyes = Remote.View(keys, high * .8f, 3.1f, .45f);
        puppet.view = eyes.Transform;

        foreach (Component part in (Component[])[shove, puppet, keys, new RemoteKeys { deed = "Shove" }, new objectToOverrideSystem()]) character.Add(part);
        character.Add(eyes);
        // whoever gets up wakes his mind
        character.Get<ragdollActivator>().eventOnExitRagdoll.Add(puppet.Rest);
        return character;
    }

    protected override void OnCreate() => who = Get<playerController>();

    void Begin()
    {
        // Must come before Rest, which does nothing while this is false.
        isLed = true;
        who.startOverride();
        who.overrideMainCameraTransformDirection(view, true);
        Rest();
    }

    /// <summary>
    /// A dead character gets his body's override ended but not his mind's.
    /// </summary>
    void End()
    {
        isLed = false;
        who.overrideMainCameraTransformDirection(view, false);
        who.stopOverride();
        // the fallen wake when they stand
        if (!who.isDead) Get<AINavMesh>()?.stopOverride();
    }

    /// <summary>
    /// Also runs whenever he gets up from a ragdoll; if he is still led then, his mind is put back
    /// to rest, and if not, it is left alone.
    /// </summary>
    void Rest()
    {
        if (isLed) Get<AINavMesh>()?.startOverride();
    }
}
