namespace Qorvel;

/// <summary>Slows the game down while the player stays quick.</summary>
public class timeBullet : Behaviour
{
    public void setBulletTimeState(bool state, float timeScale) { }
    public void activateTimeBulletXSeconds(float timeBulletDuration, float timeScale) { }
}
