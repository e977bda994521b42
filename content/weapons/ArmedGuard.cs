namespace HollowHunt;

/// <summary>How weapons come from the body into the hand and go back, and how blows are caught with them or with a shield.</summary>
public static class ArmedGuard
{
    /// <param name="Taken">Seconds until the hand has the weapon; it lets go of it as long before the end of the way back.</param>
    sealed record Way(Clip Draws, Clip Keeps, float Taken);

    static readonly Way fromBack = new(Clips.DrawWeapon, Clips.KeepWeapon, .36f), fromHip = new(Clips.DrawFromHip, Clips.KeepAtHip, .28f);

    /// <summary>Whoever shall carry weapons has to know the movements.</summary>
    public static void Teach(playerComponentsManager character)
    {
        var (body, fights) = (character.SceneObject, character.mainGrabbedObjectMeleeAttackSystem);
        foreach (var way in (Way[])[fromBack, fromHip])
        {
            Does(way.Draws, (way.Taken, new() { fights.activateEndDrawAnimation }));
            Does(way.Keeps, (0, new() { fights.placeLastWeaponOnCharacterHand }), (way.Keeps.Length - way.Taken, new() { fights.activateEndKeepAnimation }));
        }
        foreach (var clip in (Clip[])[Clips.BlockArmed, Clips.BlockShield])
        {
            var block = Does(clip);
            // until the arms are lowered
            block.resumePlayerAfterAction = false;
            block.stayInState = true;
            block.removeActionOnEnd = false;
        }
        foreach (var kind in fights.grabbedWeaponInfoList) kind.regularMovementBlockShieldActionName = Clips.BlockShield.Name;
        FeelBlows();

        void FeelBlows()
        {
            Fighting.Feel(body);
            foreach (var caught in body.Get<damageHitReactionSystem>().hitReactionInfoList.Where(reaction => reaction.reactionOnBlock))
            {
                caught.eventOnHit.Add(fights.checkOnAttackBlocked);
                caught.eventOnHitReactionOnPerfectBlock.Add(fights.checkOnAttackBlockedPerfectly);
                foreach (var told in (EventList[])[caught.eventOnHit, caught.eventOnHitReactionOnPerfectBlock]) told.Add(fights.checkDurabilityOnBlock);
            }

            // a blow that is caught is heard on the shaft, or on the boards
            var surface = body.Get<meleeAttackSurfaceInfo>();
            fights.useEventsOnBlockDamage = true;
            foreach (var told in (EventList[])[fights.eventOnBlockActivate, fights.eventOnBlockDeactivate])
                told.Add(fights.checkEventsToUpdateCharacterSurfaceOnBlockStateChange);
            fights.eventToUpdateCharacterSurfaceOnBlockOn.Add(surface.setNewSurfaceName, nameof(Stuffing.Wood));
            fights.eventToUpdateCharacterSurfaceOnBlockOff.Add(surface.setOriginalSurfaceName);
        }

        actionSystem.actionInfo Does(Clip clip, params (float After, EventList Calls)[] moments)
        {
            var action = Actions.Add(body, clip.Name, clip.Length * .9f, onTheWay: true);
            (action.useEventInfoList, action.pauseHeadTrack) = (moments.Length > 0, false);
            foreach (var (after, calls) in moments) action.eventInfoList.Add(new() { delayToActivate = after, eventToUse = calls });
            return action;
        }
    }

    /// <param name="protection">The share of a blow that it catches.</param>
    public static void Give(grabPhysicalObjectMeleeAttackSystem weapon, float protection)
    {
        bool isAtHand = weapon.mainGrabPhysicalObjectSystem.boneToKeepObject == Bone.Hips
            || weapon.referencePositionToKeepObjectMesh is { LocalPosition.Z: > 0 };
        var way = isAtHand ? fromHip : fromBack;
        (weapon.useDrawKeepWeaponAnimation, weapon.drawWeaponActionName) = (true, way.Draws.Name);
        weapon.keepWeaponActionName = way.Keeps.Name;
        weapon.canUseBlock = true;
        weapon.blockActionName = Clips.BlockArmed.Name;
        weapon.blockDamageProtectionAmount = protection;
        (weapon.useMaxBlockRangeAngle, weapon.maxBlockRangeAngle) = (true, 150);
    }
}
