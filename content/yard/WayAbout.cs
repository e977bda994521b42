namespace HollowHunt;

/// <summary>Another way to get about than on one's feet, with its piece of the playground. Whoever derives a class from this has added one.</summary>
public abstract class WayAbout : Capability
{
    /// <summary>Which piece of the playground it builds.</summary>
    public abstract Stretch Stretch { get; }

    /// <summary>Builds that piece, from the spot where one comes to it, with +Z ahead. <see cref="Trail"/> says what lies there already.</summary>
    public abstract void Build(Site at);

    /// <summary>Gives a character a way to move. What he has in his hands is put away meanwhile, and drawn again afterwards.</summary>
    protected static void Teach(playerComponentsManager character, externalControllerBehavior way, bool freesHands = true)
    {
        var rules = character.mainExternalControllerBehaviorManager ?? character.Add(new externalControllerBehaviorManager());
        rules.externalControllerInfoList.Add(new()
        {
            Name = way.behaviorName, keepWeaponsDuringAction = freesHands, disableIKWeaponsDuringAction = freesHands, drawWeaponsAfterAction = freesHands,
            keepMeleeWeaponGrabbed = freesHands, drawMeleeWeaponGrabbedOnActionEnd = freesHands,
        });
        character.SceneObject.Add(way);
    }
}
