namespace HollowHunt;

/// <summary>Goes ahead to a place that he knows.</summary>
partial class Companion
{
    /// <summary>Metres at which he waits for whoever falls behind, and at which he comes back to fetch him.</summary>
    const float Waited = 8, Fetched = 14;

    /// <summary>Of 1 for a run.</summary>
    const float LeadingPace = .6f;

    Transform leadsTo;

    /// <param name="place">Null to follow again. Whoever has been told something else does that.</param>
    public void LeadTo(Transform place)
    {
        if (place == leadsTo || now != Commands.Follow || Leader is not { } leader) return;

        leadsTo = place;
        legs.returnToTargetToGuideWhenOutOfRange = true;
        (legs.maxDistanceToPartnerWhenGuidingHim, legs.maxDistanceToReturnToTargetToGuide) = (Waited, Fetched);
        legs.setTarget(place ?? leader.Transform);
        legs.setGuidingPartnerActiveState(place != null);
        if (place != null) Say("I know the way. Come!");
    }

    void StopLeading()
    {
        leadsTo = null;
        legs.setGuidingPartnerActiveState(false);
    }
}
