/*
 * Plays a hit's sound from an object of its own: activateImpactElements moves it to the place,
 * wakes it, starts its removal timer and then plays the clip once.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Sounds where a projectile has hit, also when that is gone already.</summary>
public class projectileImpactSystem : Behaviour
{
    public SoundSource mainAudioSource;
    public destroyGameObject mainDestroyGameObject;

    protected override void OnCreate()
    {
        if (mainAudioSource == null) mainAudioSource = SceneObject.Get<SoundSource>();
        if (mainDestroyGameObject == null) mainDestroyGameObject = SceneObject.Get<destroyGameObject>();
    }

    public void activateImpactElements(Vector3 position, AudioElement impactSoundEffect)
    {
        const float margin = 0.2f;
        Transform.Position = position;
        SceneObject.Active = true;
        if (mainDestroyGameObject != null)
        {
            // The margin keeps it from going before the sound is over: a clip of 1.3 seconds sets
            // 1.5. The element must have a clip, as its length is read here.
            mainDestroyGameObject.setTimer(impactSoundEffect.clip.Seconds + margin);
            mainDestroyGameObject.destroyObjectInTime();
        }
        if (mainAudioSource == null) return;

        // The sound follows the speed of time: at half speed the pitch is 0.5.
        mainAudioSource.Pitch = Time.Scale;
        mainAudioSource.PlayOnce(impactSoundEffect.clip);
    }

    public void setSendObjectToPoolSystemToDisableState(bool state) => mainDestroyGameObject?.setSendObjectToPoolSystemToDisableState(state);
}
