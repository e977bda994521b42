namespace Qorvel;

/// <summary>Slows the game down while the player stays quick.</summary>
public class timeBullet : Behaviour
{
    public void setBulletTimeState(bool state, float timeScale) { }
    public void activateTimeBulletXSeconds(float timeBulletDuration, float timeScale) { }
    /// <summary>Ends it for a pause.</summary>
    public void disableTimeBullet() { }
    /// <summary>Goes on with it, if the pause has ended it.</summary>
    public void reActivateTime() { }
}
