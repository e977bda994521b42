/*
 * Blends an object's local scale to sizes listed by name, calling one event list as the change
 * starts and another when it is done. setScaleState remembers the entry and leaves the work to
 * changeScale, which replaces any change still running.
 */
namespace Qorvel;

/// <summary>Gives an object sizes that have names.</summary>
public class setObjectScaleSystem : Behaviour
{
    /// <summary>Shares of the way a second.</summary>
    public float changeScaleSpeed;
    public Transform objectToScale;
    public List<scaleStateInfo> scaleStateInfoList = [];

    public class scaleStateInfo
    {
        public string Name = "";
        public Vector3 objectScale;
        public EventList eventOnStartChangeScale = new(), eventOnStopChangeScale = new();
    }

    scaleStateInfo currentScaleStateInfo;
    Tween growing;

    public void setScaleState(string stateName)
    {
        // Where two entries share a name, the later one in the list wins.
        if (scaleStateInfoList.FindLast(s => s.Name == stateName) is not { } wanted) return;

        currentScaleStateInfo = wanted;
        changeScale(wanted.objectScale);
    }

    public void changeScale(Vector3 newScale)
    {
        if (objectToScale is null) return;

        growing?.Stop();
        // Kept in a local, so the closing event belongs to the state that began this change, even
        // if another is chosen meanwhile.
        var (state, from) = (currentScaleStateInfo, objectToScale.LocalScale);
        state?.eventOnStartChangeScale.Call();
        // A speed of .5 takes 2 seconds, however far apart the sizes are.
        growing = Tween.Run(this, changeScaleSpeed > 0 ? 1 / changeScaleSpeed : 0, share => objectToScale.LocalScale = Vector3.Lerp(from, newScale, share))
            .Then(() => state?.eventOnStopChangeScale.Call());
    }
}
