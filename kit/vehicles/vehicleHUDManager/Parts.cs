namespace Qorvel;

/// <summary>What the vehicle is made of, and what may pass through it.</summary>
public partial class vehicleHUDManager
{
    /// <summary>Solid, and the ones that can be hurt.</summary>
    public List<Collider> colliderParts = [];
    /// <summary>The layer of each of them.</summary>
    public List<int> colliderLayerIndexParts = [];
    /// <summary>Those that nobody sees, and which of them a wreck keeps.</summary>
    public List<Collider> colliderWithoutMeshesParts = [], colliderWithoutMeshesPartsToIgnore = [];
    public List<vehicleDamageReceiver> vehicleDamageReceiverList = [];
    /// <summary>Their renderers are no pieces of the vehicle.</summary>
    public List<SceneObject> vehiclePartsToIgnore = [];
    public List<Renderer> vehicleRendererList = [];
    public List<vehiclePartInfo> vehiclePartInfoList = [];
    public List<SceneObject> objectsToIgnoreCollisions = [];

    /// <summary>The pieces of a wreck.</summary>
    [RunTime] public List<Collider> colliderWithMeshesParts = [];

    // the seats may stand above the vehicle, together with its camera
    SceneObject Whole => IKDrivingManager?.Transform is { } seats && Transform.IsBelow(seats) ? seats.SceneObject : SceneObject;

    /// <summary>Finds all of its parts anew. Call it once a vehicle is put together.</summary>
    public void setVehicleParts()
    {
        setVehicleDamageReceivers();
        setColliderList();
        setVehicleRendererParts();
        setVehicleParticleSystemList();
        setVehiclePartsInfoList();
        foreach (var part in customVehiclePartsListToDestroy)
            if (part.vehiclePartGameObject is { } piece) (part.mainRigidbody, part.mainCollider) = (piece.Get<Body>(), piece.Get<Collider>());
    }

    public void setVehicleName(string newName) => vehicleName = newName;

    public void setVehicleDamageReceivers()
    {
        vehicleDamageReceiverList = Whole.GetAllBelow<vehicleDamageReceiver>(true);
        foreach (var receiver in vehicleDamageReceiverList)
        {
            receiver.setVehicle(SceneObject, this);
            receiver.setIgnoreUseHealthAmountOnSpot(ignoreUseHealthAmountOnSpot);
        }
    }

    public void updateVehicleDamageReceivers() => setVehicleDamageReceivers();

    public void setColliderList()
    {
        colliderParts = Whole.GetAllBelow<Collider>(true).FindAll(static part => !part.IsTrigger);
        colliderLayerIndexParts = colliderParts.ConvertAll(static part => part.SceneObject.Layer);
        colliderWithoutMeshesParts = colliderParts.FindAll(static part => part.Get<Renderer>() is null);
    }

    public void setColliderWithoutMeshesPartsToIgnore(List<Transform> newList) =>
        colliderWithoutMeshesPartsToIgnore = [.. newList.Where(static part => part != null).Select(static part => part.SceneObject.Get<Collider>())
            .OfType<Collider>()];

    public void setVehicleRendererParts() =>
        vehicleRendererList = Whole.GetAllBelow<Renderer>(true).FindAll(renderer => !vehiclePartsToIgnore.Contains(renderer.SceneObject));

    public void setVehicleParticleSystemList()
    {
        if (damageParticles != null) fireParticles = damageParticles.GetAllBelow<Particles>(true);
    }

    public void setVehiclePartsInfoList() => vehiclePartInfoList = vehicleRendererList.ConvertAll(static renderer =>
        new vehiclePartInfo
        {
            vehiclePartGameObject = renderer.SceneObject, mainRenderer = renderer, mainRigidbody = renderer.Get<Body>(), mainCollider = renderer.Get<Collider>()
        });

    /// <summary>The first one through which the vehicle can be hurt.</summary>
    public Collider getVehicleCollider() => colliderParts.Find(static part => part != null && part.Get<vehicleDamageReceiver>() is not null);
    public bool checkIfDetectSurfaceBelongToVehicle(Collider surfaceFound) => colliderParts.Contains(surfaceFound);

    /// <summary>What a look or a shot from the vehicle ends at: neither the vehicle nor whoever drives it.</summary>
    internal bool MeetsOther(Vector3 from, Vector3 way, float length, int layers, out Hit hit)
    {
        const float past = .01f;
        way = way.Normalized;
        var driver = getCurrentDriver();
        while (length > 0 && projectileSystem.Meets(from, way, length, layers, driver, out hit))
        {
            if (!checkIfDetectSurfaceBelongToVehicle(hit.Collider)) return true;

            from = hit.Point + way * past;
            length -= hit.Distance + past;
        }
        hit = default;
        return false;
    }

    /// <summary>Has the solid parts let something through, or not any more.</summary>
    public void ignoreCollisionWithSolidVehicleColliderList(Collider newCollider, bool state)
    {
        foreach (var part in colliderParts) Physics.Ignore(part, newCollider, state);
    }

    /// <summary>Has the pieces of a wreck let something through, or not any more.</summary>
    public void ignoreCollisionWithVehicleColliderList(Collider newCollider, bool state)
    {
        foreach (var part in colliderWithMeshesParts) Physics.Ignore(part, newCollider, state);
    }

    public void ignoreCollisionWithVehicleColliderList(List<Collider> colliderList, bool state)
    {
        foreach (var other in colliderList) ignoreCollisionWithVehicleColliderList(other, state);
    }

    public void setVehiceColliderWithMeshListLayer(string newLayer) => SetLayer(colliderWithMeshesParts, newLayer);
    public void setVehiceColliderListLayer(string newLayer) => SetLayer(colliderParts, newLayer);

    public void setVehicleOriginalListLayer()
    {
        for (int i = 0; i < colliderParts.Count && i < colliderLayerIndexParts.Count; i++)
            if (colliderParts[i] != null) colliderParts[i].SceneObject.Layer = colliderLayerIndexParts[i];
    }

    public void addObjectToIgnoreCollision(SceneObject newObject)
    {
        if (!objectsToIgnoreCollisions.Contains(newObject)) objectsToIgnoreCollisions.Add(newObject);
        objectsToIgnoreCollisions.RemoveAll(static other => other == null);
    }

    public void removeObjectToIgnoreCollision(SceneObject newObject) => objectsToIgnoreCollisions.RemoveAll(other => other == null || other == newObject);

    static void SetLayer(List<Collider> parts, string name)
    {
        if (Layers.Find(name) is not (>= 0 and var layer)) return;

        foreach (var part in parts)
            if (part != null) part.SceneObject.Layer = layer;
    }

    /// <summary>A piece that flies off when the vehicle is destroyed.</summary>
    public class vehiclePartInfo
    {
        public SceneObject vehiclePartGameObject;
        public Renderer mainRenderer;
        public Body mainRigidbody;
        public Collider mainCollider;
        public bool addCollider;
    }
}
