namespace Qorvel;

/// <summary>A glare that is seen for a moment.</summary>
public class simpleLensFlareSystem : Behaviour
{
    public SceneObject lensFlareGameObject;
    /// <summary>Seconds.</summary>
    public float lensActiveDuration = 2;

    Routine mainCoroutine;

    /// <remarks>Whatever is wanted of it, it flares once.</remarks>
    public void enableOrDisableLesnFlare(bool state) => StartRoutine(ref mainCoroutine, Flare());

    IEnumerator<Wait> Flare()
    {
        lensFlareGameObject?.Active = true;
        yield return Wait.Seconds(lensActiveDuration);
        lensFlareGameObject?.Active = false;
    }
}
