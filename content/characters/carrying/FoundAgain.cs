namespace HollowHunt;

/// <summary>A thing that somebody can't do without lies where it lay at first, once it has been for a while where nobody gets to it.</summary>
public class FoundAgain : NeverLost
{
    /// <summary>Metres from the ground to the chest of whoever stands there, and from that to what his hands reach.</summary>
    const float Chest = 1, Reach = 1.4f;

    readonly NavPath way = new();

    protected override bool IsLost => !IsFound && !IsInReach;

    /// <summary>However the player got there, he could take it now.</summary>
    bool IsFound => Qorvel_Utils.findMainPlayerOnScene()?.Get<grabObjects>()?.isCurrentObjectToGrabFound(SceneObject) == true;

    /// <summary>Of whoever walks there from where it lay at first.</summary>
    bool IsInReach
    {
        get
        {
            if (!NavMesh.FindPath(Home.Place, Transform.Position, NavMesh.AllAreas, way)) return false;

            var chest = way.Corners[^1] + Vector3.UnitY * Chest;
            return Vector3.Distance(chest, Transform.Position) < Reach
                && (!Physics.Line(chest, Transform.Position, out var first, GameLayers.Built, triggers: false) || first.SceneObject == SceneObject);
        }
    }
}
