namespace Qorvel;

/// <summary>Changes how ledges are looked for and climbed by those who are within.</summary>
public class ledgeZoneSystem : WayVolume
{
    public bool ledgeZoneActive = true;
    public Vector3 checkDownRaycastOffset;
    public float climbLedgeForwardRayDistance, climbLedgeDownRayDistance;
    public bool ledgeZoneCanBeClimbed = true;
    public bool avoidPlayerGrabLedge;
    public bool canCheckForHangFromLedgeOnGround = true;
    public bool onlyHangFromLedgeIfPlayerIsNotMoving = true;
    public bool canGrabAnySurfaceOnAirActive = true;

    protected override bool IsOn => ledgeZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.mainClimbLedgeSystem is not { } ledges) return false;

        if (!ledges.zones.Contains(this)) ledges.zones.Add(this);
        Rule(ledges);
        return true;
    }

    /// <remarks>Of zones that overlap, the one that he entered last holds.</remarks>
    protected override bool Leave(playerComponentsManager who)
    {
        if (who.mainClimbLedgeSystem is not { } ledges) return false;

        ledges.zones.Remove(this);
        Rule(ledges);
        return true;
    }

    static void Rule(climbLedgeSystem ledges)
    {
        ledges.avoidPlayerGrabLedge = ledges.zones.Exists(zone => zone.avoidPlayerGrabLedge);
        var rules = ledges.zones.FindLast(zone => !zone.avoidPlayerGrabLedge);
        ledges.setLedgeZoneFoundState(rules is not null);
        if (rules is null)
        {
            ledges.setOriginalRaycastDistance();
            ledges.setOnlyHangFromLedgeIfPlayerIsNotMovingOriginalValue();
        }
        else
        {
            ledges.setNewRaycastDistance(rules.climbLedgeForwardRayDistance, rules.climbLedgeDownRayDistance, rules.checkDownRaycastOffset);
            ledges.onlyHangFromLedgeIfPlayerIsNotMoving = rules.onlyHangFromLedgeIfPlayerIsNotMoving;
        }
        ledges.canClimbCurrentLedgeZone = rules?.ledgeZoneCanBeClimbed ?? true;
        ledges.canCheckForHangFromLedgeOnGround = rules?.canCheckForHangFromLedgeOnGround ?? true;
        ledges.canGrabAnySurfaceOnAirActive = rules?.canGrabAnySurfaceOnAirActive ?? true;
    }
}
