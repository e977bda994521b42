namespace HollowHunt;

/// <summary>Has a follower use what the player looks at.</summary>
public class OrderToUse : customOrderBehavior
{
    /// <summary>Metres, and heights of the view from its middle.</summary>
    const float Farthest = 30, Aside = .3f;

    public override Transform getCustomTarget(Transform character, Transform orderOwner)
    {
        if (orderOwner?.Get<usingDevicesSystem>() is not { mainCamera: { } eyes } || character == null) return null;

        return Scenes.FindAll<deviceStringAction>().Select(static thing => thing.Transform)
            .Where(thing => CanBeMeant(thing) && !thing.IsBelow(character) && Vector3.Distance(thing.Position, orderOwner.Position) < Farthest
                && eyes.DistanceToCenter(thing.Position) < Aside * eyes.Area.Height)
            .MinBy(thing => eyes.DistanceToCenter(thing.Position));
    }

    /// <summary>People are talked to, and what has to be looked at from close by is for those who want to see it.</summary>
    static bool CanBeMeant(Transform thing) =>
        thing.Tag == Usable.Tag && thing.SceneObject.GetAbove<playerController>() == null && thing.Get<moveCameraToDevice>() == null;
}
