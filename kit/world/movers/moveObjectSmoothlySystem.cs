/*
 * Slides one transform to places listed by name, measured in its parent's space.
 * moveObjectToPosition looks up the name, marks that entry as current, stops what is still
 * running, waits if told to, and then moves in a straight line. The field moving holds first the
 * wait and then the slide, so one stop call ends whichever is running.
 */
namespace Qorvel;

/// <summary>Moves its object to places that have names.</summary>
public class moveObjectSmoothlySystem : Behaviour
{
    public bool moveObjectSystemEnabled = true;
    public Transform transformToMove;
    public List<objectPositionStateInfo> objectPositionStateInfoList = [];

    public class objectPositionStateInfo
    {
        public string Name = "";
        /// <summary>Seen from the object's parent.</summary>
        public Vector3 targetPosition;
        /// <summary>Metres a second; 0 is there at once.</summary>
        public float movementSpeed;
        public bool useDelayToMoveObject;
        /// <summary>Seconds.</summary>
        public float delayToMoveObject;

        [RunTime] public bool isCurrentPosition;
    }

    Tween moving;

    public void moveObjectToPosition(string positionName)
    {
        if (!moveObjectSystemEnabled || !SceneObject.ActiveInScene
            || objectPositionStateInfoList.Find(p => p.Name == positionName) is not { isCurrentPosition: false } wanted) return;

        // Marked when asked for, not on arrival, so the same name does nothing more until another
        // place is chosen.
        foreach (var place in objectPositionStateInfoList) place.isCurrentPosition = place == wanted;
        stopMoveObjectToPositionCoroutine();
        transformToMove ??= Transform;
        moving = Tween.After(this, wanted.useDelayToMoveObject ? wanted.delayToMoveObject : 0, () =>
        {
            // Read after the wait, so the slide begins wherever the object is by then; 3 metres at
            // 1.5 a second take 2 seconds.
            var from = transformToMove.LocalPosition;
            float seconds = wanted.movementSpeed > 0 ? Vector3.Distance(from, wanted.targetPosition) / wanted.movementSpeed : 0;
            moving = Tween.Run(this, seconds, share => transformToMove.LocalPosition = Vector3.Lerp(from, wanted.targetPosition, share));
        });
    }

    public void stopMoveObjectToPositionCoroutine() => moving?.Stop();
}
