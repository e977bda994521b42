/*
 * Holds the settings for marking targets, and gives the mark its sound along with the weapon's
 * other sounds.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>Whoever is aimed at gets a mark on the screen.</remarks>
public partial class playerWeaponSystem
{
    public bool canMarkTargets;
    public List<string> tagListToMarkTargets = [];
    public int markTargetsLayer;
    public string markTargetName = "";
    public float maxDistanceToMarkTargets;
    public bool canMarkTargetsOnFirstPerson, canMarkTargetsOnThirdPerson;
    public bool aimOnFirstPersonToMarkTarget;
    public bool useMarkTargetSound;
    public Sound markTargetSound;
    public AudioElement markTargetAudioElement = new();

    protected override void InitializeSounds()
    {
        base.InitializeSounds();
        // Only a sound that is set replaces the clip, so one configured on the audio element
        // itself survives.
        if (markTargetSound != null) markTargetAudioElement.clip = markTargetSound;
    }
}
