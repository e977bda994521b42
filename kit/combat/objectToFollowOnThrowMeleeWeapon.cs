namespace Qorvel;

/// <summary>Draws melee weapons that are thrown at it.</summary>
public class objectToFollowOnThrowMeleeWeapon : Behaviour
{
    /// <summary>Where they go; the object itself, when empty.</summary>
    public Transform mainObjectToFollow;
    public bool componentedAddedTemporaly;

    public Transform getMainObjectToFollow() => mainObjectToFollow ??= Transform;
}
