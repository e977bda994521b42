/*
 * Turns a contact reported for a striking limb into its consequences: events on the attack, remote
 * events on the target, healing, sound, particles and a bounce. One entry point takes contacts
 * that did damage and the other those that did not, and both lead to MeetSurface, which chooses a
 * surface entry by name and then handles sound, particles and bounce in that order. Reports count
 * only while strikingLimbs is filled, so contacts after Disarm do nothing.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>What follows from a hit, and what it sounds and looks like.</summary>
public partial class closeCombatSystem
{
    public bool checkSurfaceInfoEnabled = true;
    public string surfaceInfoOnMeleeAttackNameForSwingOnAir = "Swing On Air";
    public List<grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack> surfaceInfoOnMeleeAttackList = [];
    public SoundSource mainAudioSource;
    /// <summary>
    /// While this is true no attack heals, whatever its own getHealthFromDamagingObjects says.
    /// </summary>
    public bool ignoreGetHealthFromDamagingObjects = true;

    grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack lastSurfaceHeard;
    float lastTimeSurfaceAudioPlayed;

    // weapons in the hand tell by the same names
    /// <summary>One of the limbs has hurt somebody.</summary>
    public void setDamageDetectedOnTriggerById(int id)
    {
        // The id is the limb's index in combatLimbList, as udpateHitCombatInfo hands it out. A
        // limb that takes no part in the current attack is ignored.
        if (id < 0 || id >= combatLimbList.Count || combatLimbList[id] is not { hitCombatManager: { } hurts } limb || !strikingLimbs.Contains(limb)) return;
        // Arm left both indexes on the trigger: with 2 and 1 this finds the second attack of the
        // third combo. An index out of range, such as -1, ends the call.
        if (combatTypeInfoList.ElementAtOrDefault(hurts.currentCombatTypeIndex)
            ?.combatAttackInfoList.ElementAtOrDefault(hurts.currentAttackIndex) is not { } attack) return;

        var target = hurts.getLastSurfaceDetected();
        if (attack.useEventOnDamage) attack.eventOnDamage.Call();
        if (target != null)
        {
            if (attack.useRemoteEvent) TellTarget(attack, target);
            MeetSurface(target, limb, located: true);
        }
        // Still runs if the bounce has just stopped the attack, because attack and hurts are held
        // locally. Damage of 20 at a multiplier of 0.5 heals 10.
        if (!ignoreGetHealthFromDamagingObjects && attack.getHealthFromDamagingObjects)
            Heal(hurts.getLastDamageApplied() * attack.healthFromDamagingObjectsMultiplier);
    }

    /// <summary>A limb has met something that can't be hurt.</summary>
    public void setNoDamageDetectedOnTriggerById(SceneObject objectDetected)
    {
        // The report names no limb, so one striking limb is enough to accept it, and without a
        // limb MeetSurface shows no particles.
        if (strikingLimbs.Count > 0) MeetSurface(objectDetected, null, located: true);
    }

    static void TellTarget(combatAttackInfo attack, SceneObject target)
    {
        if (attack.checkObjectsToUseRemoteEventsOnDamage && !Layers.Has(attack.layerToUseRemoteEventsOnDamage, target.Layer)) return;

        Qorvel_Utils.activateRemoteEvents(attack.remoteEventNameList, target);
        if (attack.useRemoteEventWithString)
            target.Get<remoteEventSystem>()?.callRemoteEventWithString(attack.remoteEventWithStringName, attack.remoteEventString);
    }

    void Heal(float amount)
    {
        if (amount > 0 && mainHealth is { } own && !own.checkIfMaxHealthWithHealthManagement()) own.setHealWithHealthManagement(amount);
    }

    /// <param name="limb">null where no damage was done.</param>
    /// <param name="located">False for a blow that has only begun.</param>
    void MeetSurface(SceneObject touched, combatLimbInfo limb, bool located)
    {
        if (!checkSurfaceInfoEnabled) return;

        string name = surfaceInfoOnMeleeAttackNameForSwingOnAir;
        // The air name stays if nothing was touched or if FindSurface finds no name to put in its
        // place. FindSurface may also clear located, which leaves the sound but drops particles
        // and bounce.
        if (touched != null && !FindSurface(touched, ref name, ref located)) return;
        if (surfaceInfoOnMeleeAttackList.Find(known => known.surfaceName == name) is not { } surface) return;

        PlaySound(surface);
        if (!located) return;

        if (surface.useParticlesOnSurface && limb is not null && PlaceOfHit(limb, touched) is { } hit) surface.ShowParticles(hit.Point, hit.Normal);
        // An attack that can't be blocked goes through: it sounds and shows particles but never
        // bounces.
        if (!currentAttackCanBeBlocked || !surface.surfaceActivatesBounceOnCharacter) return;

        surface.eventOnBounceCharacter.Call();
        if (surface.stopAttackOnBounce) stopAllAttacks();
    }

    /// <returns>False for what makes no sound at all.</returns>
    static bool FindSurface(SceneObject touched, ref string name, ref bool located)
    {
        // The touched object's own marker goes before that of the whole character or vehicle.
        // Switched off, it still gives the air sound, whereas a switched-off marker on the whole
        // gives nothing.
        if (touched.Get<meleeAttackSurfaceInfo>() is { } own)
        {
            located = own.isSurfaceEnabled();
            if (located) name = own.getSurfaceName();
            return true;
        }
        if (applyDamage.getCharacterOrVehicle(touched) is not { } whole) return false;
        if (whole.Get<meleeAttackSurfaceInfo>() is not { } marker) return true;

        name = marker.getSurfaceName();
        return marker.isSurfaceEnabled();
    }

    void PlaySound(grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack surface)
    {
        const float Again = .5f;

        // The same surface stays silent for half a second after it last sounded: heard at 10.0, it
        // is silent at 10.4 and sounds at 10.6. Another surface sounds at once. A skipped sound
        // doesn't lengthen the pause.
        if (surface == lastSurfaceHeard && Time.Now <= lastTimeSurfaceAudioPlayed + Again || surface.NextSound() is not { } sound) return;

        AudioPlayer.PlayOneShot(sound, SceneObject);
        (lastSurfaceHeard, lastTimeSurfaceAudioPlayed) = (surface, Time.Now);
    }

    /// <summary>Where the limb has met the other body; null when nothing tells.</summary>
    Hit? PlaceOfHit(combatLimbInfo limb, SceneObject touched)
    {
        if (touched.Get<Collider>() is not { } body) return null;

        var from = limb.hitCombatManager.Transform.Position;
        var way = body.ClosestPointOfBounds(from) - from;
        if (way.Same(Vector3.Zero))
        {
            // the fist is inside already: seen from the fighter's own middle
            way = (from - Transform.Position).OnPlane(Transform.Up);
            // Steps back so that the ray runs outwards through the limb: a fist 2 ahead of the
            // fighter gets a ray that starts above his middle and points 2 forwards.
            from -= way;
        }

        List<Hit> hits = [];
        // The extra half unit is there because a bounding box can stand off from the real surface.
        // All hits are gathered, since other bodies may lie in between and only the touched one
        // counts.
        Physics.RayAll(from, way, hits, way.Length() + .5f, layerMaskToDamage);
        int at = hits.FindIndex(hit => hit.Collider == body);
        return at < 0 ? null : hits[at];
    }
}
