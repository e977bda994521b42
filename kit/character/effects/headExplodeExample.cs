/*
 * Shrinks a body part to zero scale, so it vanishes with whatever hangs below it while its object
 * stays active; explode starts slow motion first if wanted.
 */
namespace Qorvel;

/// <summary>A head is there, and then it isn't.</summary>
public class headExplodeExample : Behaviour
{
    public bool useTimeBullet = true;
    public float timeBulletDuration = 3, timeScale = .2f;
    public Transform headTransform;

    public void explode()
    {
        if (useTimeBullet) Qorvel_Utils.activateTimeBulletXSeconds(timeBulletDuration, timeScale);
        explodeBodyPart(headTransform);
    }

    public void explodeBodyPart(Transform objectToExplode) => objectToExplode?.LocalScale = default;
}
