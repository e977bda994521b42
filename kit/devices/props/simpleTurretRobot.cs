namespace Qorvel;

/// <summary>Shows its two guns at the press of a button, and hides them at the next.</summary>
public class simpleTurretRobot : Behaviour
{
    public ClipPlayer machineGunAnim, cannonAnim;

    [RunTime] public bool activated;

    public void pressButton()
    {
        activated = !activated;
        Play(machineGunAnim, "activateMachineGun");
        Play(cannonAnim, "activateCannon");
    }

    public void stopAnimations()
    {
        machineGunAnim?.Stop();
        cannonAnim?.Stop();
    }

    void Play(ClipPlayer gun, string name)
    {
        if (gun?[name] is not { } clip) return;

        clip.Speed = activated ? 1 : -1;
        if (!activated && !gun.IsPlaying(name)) clip.Time = clip.Length;
        gun.CrossFade(name);
    }
}
