using Qorvel.Audio;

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
        FreeHands(character, way.behaviorName, freesHands);
        character.SceneObject.Add(way);
    }

    /// <summary>Rules of this name for what he has in his hands.</summary>
    protected static void FreeHands(playerComponentsManager character, string name, bool freesHands = true)
    {
        var rules = character.mainExternalControllerBehaviorManager
            ?? character.Add(new externalControllerBehaviorManager { playerTransform = character.Transform });
        rules.externalControllerInfoList.Add(new()
        {
            Name = name, keepWeaponsDuringAction = freesHands, disableIKWeaponsDuringAction = freesHands, drawWeaponsAfterAction = freesHands,
            keepMeleeWeaponGrabbed = freesHands, drawMeleeWeaponGrabbedOnActionEnd = freesHands,
        });
    }

    /// <summary>Hands and feet that go from hold to hold, and are heard there.</summary>
    protected static HandOverHand Limbs(playerComponentsManager character, Sound[] holds)
    {
        return character.Add(new HandOverHand
        {
            animator = character.mainPlayerController.animator, holdSounds = [.. holds.Select(sound => new AudioElement { clip = sound })]
        });
    }

    /// <summary>Leads to the movement with this number while a way to move has hold of him, whatever he did before.</summary>
    protected static Transition On(string state, int movement, float fade) => new(state, fade, BodyParameter.IsHeld, BodyParameter.Is(movement));

    /// <summary>Leads back from there.</summary>
    protected static Transition[] Off => [new("Airborne", .16f, BodyParameter.IsFree, "!OnGround"), new("Grounded", .2f, BodyParameter.IsFree)];
}
