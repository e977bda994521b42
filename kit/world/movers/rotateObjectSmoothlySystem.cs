/*
 * Turns one transform to directions listed by name, either in its parent's space or in the
 * world's. rotateObjectToRotation stops the running turn, finds the entry, marks it as current and
 * hands it to Turn, which blends from the present rotation to the wanted one in a fixed time.
 * rotationInProcess is set while a turn runs, and with avoidRotationIfAlreadyInProcess it makes
 * new requests wait for nothing: they are dropped.
 */
namespace Qorvel;

/// <summary>Turns its object to directions that have names.</summary>
public class rotateObjectSmoothlySystem : Behaviour
{
    public bool rotateObjectSystemEnabled = true;
    public Transform transformToRotate;
    /// <summary>A turn is brought to its end before the next.</summary>
    public bool avoidRotationIfAlreadyInProcess;
    public bool showDebugPrint;
    public List<objectRotationStateInfo> objectRotationStateInfoList = [];

    [RunTime] public bool rotationInProcess;

    public class objectRotationStateInfo
    {
        public string Name = "";
        public bool rotationStateEnabled = true;
        /// <summary>Seen from the object's parent.</summary>
        public bool useLocalRotation;
        public Vector3 targetEuler;
        /// <summary>Seconds that the turn takes.</summary>
        public float rotationSpeed;
        /// <summary>So much further each time.</summary>
        public bool addRotationToCurrentValues;
        /// <summary>It may be asked for again.</summary>
        public bool ignoreIfCurrentRotation = true;

        [RunTime] public bool isCurrentRotation;
    }

    Tween turning;

    public void rotateObjectToRotation(string rotationName)
    {
        if (!rotateObjectSystemEnabled || avoidRotationIfAlreadyInProcess && rotationInProcess) return;

        // Comes before the lookup, so a name that is unknown, switched off or not to be repeated
        // still halts the turn under way.
        stopRotateObjectToRotationCoroutine();
        if (objectRotationStateInfoList.Find(r => r.rotationStateEnabled && r.Name == rotationName) is not { } wanted
            || wanted is { isCurrentRotation: true, ignoreIfCurrentRotation: false }) return;

        foreach (var rotation in objectRotationStateInfoList) rotation.isCurrentRotation = rotation == wanted;
        Turn(wanted);
    }

    public void rotateObjectToRandomRotationState()
    {
        // The pick is passed on by name, so it goes through the same checks as a direct request.
        if (objectRotationStateInfoList.Count > 0) rotateObjectToRotation(Chance.Pick(objectRotationStateInfoList).Name);
    }

    public void stopRotateObjectToRotationCoroutine()
    {
        turning?.Stop();
        // Cleared here too, or a halted turn could keep later ones out when
        // avoidRotationIfAlreadyInProcess is on.
        rotationInProcess = false;
    }

    void Turn(objectRotationStateInfo wanted)
    {
        transformToRotate ??= Transform;
        rotationInProcess = true;
        bool local = wanted.useLocalRotation;
        var from = local ? transformToRotate.LocalRotation : transformToRotate.Rotation;
        var to = Quaternion.Euler(wanted.targetEuler);
        // The angles are added around the object's own axes, starting from where it stands now: 90
        // degrees asked for twice, each turn finished, makes 180.
        if (wanted.addRotationToCurrentValues) to = from * to;
        Log.If(showDebugPrint, $"target rotation {wanted.targetEuler}");

        turning = Tween.Run(this, wanted.rotationSpeed, share =>
        {
            var now = Quaternion.Slerp(from, to, share);
            if (local) transformToRotate.LocalRotation = now;
            else transformToRotate.Rotation = now;
        }).Then(() => rotationInProcess = false);
    }
}
