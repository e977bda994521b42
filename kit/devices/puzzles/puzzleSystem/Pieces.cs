/*
 * Finds the listed piece to which an object belongs, and puts pieces back. RememberPieces stores
 * their poses at the start, and resetObjects, the respawn in original places and BringBackStrays
 * work from that list, so they move nothing while it is empty. A lost piece is noticed when it
 * leaves the trigger or when it is too far from the zone; both ways spare a placed piece and go
 * through setObjectBackToPuzzleZone.
 */
namespace Qorvel;

/// <summary>The pieces, and how they come back to where they were.</summary>
public partial class puzzleSystem
{
    public List<SceneObject> dragableElements = [];
    /// <summary>Pieces go back to their beginnings when one leaves, or when one asks for it.</summary>
    public bool resetObjectsWhenStopUse, canResetObjectsWhileUsing;
    public bool useEventOnResetPuzzle;
    public EventList resetPuzzleEvent = new();

    /// <summary>What gets lost comes back to this place, or to where it was at first.</summary>
    public bool respawnDragableElements, respawnDragableElementsInOriginalPosition;
    public Transform respawnPosition;
    public bool checkIfObjectsToFarFromPuzzleZone;
    public float maxDistanceFromPuzzleZone;

    /// <summary>Known only if pieces go back when one leaves.</summary>
    [RunTime] public List<grabableObjectsInfo> grabableObjectsInfoList = [];

    /// <summary>
    /// Read once at the start, so it does not follow respawnPosition if that moves later.
    /// </summary>
    Vector3 zone;

    protected override void OnTriggerExit(Collider other)
    {
        if (!respawnDragableElements || respawnPosition == null) return;

        Log.Info($"checking if object exits trigger {other.Name}");
        // Things that are no pieces get through this test too, but setObjectBackToPuzzleZone
        // ignores them.
        if (!IsPlaced(PieceOf(other.SceneObject))) setObjectBackToPuzzleZone(other.SceneObject);
    }

    public void resetObjects()
    {
        // Dropping comes first, so that the piece gets its locks and material back and the drag
        // does not pull it away again.
        if (currentGrabbedObject != null) dropObject();
        foreach (var piece in grabableObjectsInfoList)
            if (piece.grabableGameObject != null) Put(piece.grabableGameObject, piece.originalPosition, piece.originalRotation);
        // Put has made the bodies loose again, placed ones too, so none counts as placed. The
        // event comes after this, when everything is back.
        currentNumberObjectsPlaced = 0;
        if (useEventOnResetPuzzle && resetPuzzleEvent.HasBoundCalls) resetPuzzleEvent.Call();
    }

    /// <summary>The piece to which this belongs.</summary>
    public void setObjectBackToPuzzleZone(SceneObject objectToCheck)
    {
        // Any part of a piece will do, as the whole piece is moved. If the wanted place is
        // unknown, the piece stays where it is.
        if (PieceOf(objectToCheck) is not { } piece) return;
        if (piece == currentGrabbedObject) dropObject();

        if (!respawnDragableElementsInOriginalPosition)
        {
            if (respawnPosition != null) Put(piece, respawnPosition.Position, respawnPosition.Rotation);
        }
        else if (grabableObjectsInfoList.Find(p => p.grabableGameObject == piece) is { } known) Put(piece, known.originalPosition, known.originalRotation);
    }

    void RememberPieces()
    {
        if (resetObjectsWhenStopUse)
            foreach (var piece in dragableElements)
                if (piece?.Transform is { } place)
                    grabableObjectsInfoList.Add(
                        new() { grabableGameObject = piece, grabableTransform = place, originalPosition = place.Position, originalRotation = place.Rotation });
        if (respawnPosition != null) zone = respawnPosition.Position;
    }

    void BringBackStrays()
    {
        if (!checkIfObjectsToFarFromPuzzleZone || !respawnDragableElements || respawnPosition == null) return;

        // Distance is measured from the zone, and a piece at exactly the limit stays. Bringing one
        // back does not change the list, so it can be done inside the loop.
        foreach (var piece in grabableObjectsInfoList)
            if (piece.grabableGameObject is { } thing && thing != null && Vector3.Distance(piece.grabableTransform.Position, zone) > maxDistanceFromPuzzleZone
                && !IsPlaced(thing)) setObjectBackToPuzzleZone(thing);
    }

    /// <summary>
    /// The first match in the list wins, which matters if one piece hangs below another.
    /// </summary>
    SceneObject PieceOf(SceneObject part) => part == null ? null : dragableElements.Find(piece => piece != null && part.Transform.IsBelow(piece.Transform));

    /// <summary>
    /// A kinematic body is the mark of a placed piece: placeObjectSystem sets it and Put takes it
    /// away. A piece that is kinematic from the start therefore cannot be picked up; one without a
    /// body counts as loose.
    /// </summary>
    static bool IsPlaced(SceneObject piece) => piece?.Get<Body>() is { IsKinematic: true };

    /// <summary>It touches nothing on the way, and lies still in the end.</summary>
    static void Put(SceneObject piece, Vector3 position, Quaternion rotation)
    {
        // Only colliders that are on now are collected, so those that were off before stay off
        // afterwards.
        var solid = piece.GetAllBelow<Collider>().FindAll(part => part is { IsTrigger: false, Enabled: true });
        foreach (var part in solid) part.Enabled = false;
        var body = piece.Get<Body>();
        if (body != null) body.IsKinematic = true;
        piece.Transform.SetPose(position, rotation);
        if (body != null) body.IsKinematic = false;
        foreach (var part in solid) part.Enabled = true;
    }

    /// <summary>A piece, and where it was at first.</summary>
    public class grabableObjectsInfo
    {
        public SceneObject grabableGameObject;
        public Transform grabableTransform;
        public Vector3 originalPosition;
        public Quaternion originalRotation;
    }
}
