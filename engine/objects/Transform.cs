using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Where an object is, how it is turned and sized, and what it hangs on.</summary>
public sealed class Transform : Component
{
    Vector3 localPosition, localScale = Vector3.One, position, scale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity, rotation = Quaternion.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    bool poseOld, matrixOld, hasRefused;

    internal readonly List<Transform> ChildList = [];

    /// <summary>Told when the object moves; null where physics has nothing on it.</summary>
    internal Presence Presence;

    public Transform Parent { get; private set; }

    public Children Children => new(ChildList);

    public int ChildCount => ChildList.Count;

    /// <summary>Grows whenever the object or an ancestor was moved, so that copies elsewhere know when they are old.</summary>
    public int Version { get; private set; }

    /// <summary>Grows when the object itself was moved, or something of it or of its list of children changed that a canvas shows.</summary>
    internal int Changes;

    public Transform Root
    {
        get
        {
            var at = this;
            while (at.Parent is not null) at = at.Parent;
            return at;
        }
    }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = Sound(value);
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = Sound(value);
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value.IsSound ? value : Refuse(value, localScale);
            Moved();
        }
    }

    /// <summary>Pitch, yaw and roll.</summary>
    public Vector3 LocalAngles
    {
        get => localRotation.Angles;
        set => LocalRotation = Quaternion.Euler(value);
    }

    public Vector3 Position
    {
        get
        {
            if (poseOld) Renew();
            return position;
        }
        set => LocalPosition = Parent is null ? value : Parent.ToLocalPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (poseOld) Renew();
            return rotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Parent.Rotation.Inverted * value);
    }

    public Vector3 Angles
    {
        get => Rotation.Angles;
        set => Rotation = Quaternion.Euler(value);
    }

    /// <summary>The size in the world, as far as it can be told where turned ancestors are sized unevenly.</summary>
    public Vector3 Scale
    {
        get
        {
            if (poseOld) Renew();
            return scale;
        }
    }

    public Vector3 Right
    {
        get => Rotation.Right;
        set => Rotation = Quaternion.Between(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Rotation.Up;
        set => Rotation = Quaternion.Between(Vector3.UnitY, value);
    }

    public Vector3 Forward
    {
        get => Rotation.Forward;
        set => Rotation = Quaternion.Look(value);
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!matrixOld) return toWorld;

            var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
            local.Translation = localPosition;
            toWorld = Parent is null ? local : local * Parent.ToWorld;
            matrixOld = false;
            return toWorld;
        }
    }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>An axis without size leaves the point's share on it at 0.</summary>
    public Vector3 ToLocalPoint(Vector3 world)
    {
        if (Matrix4x4.Invert(ToWorld, out var back)) return Vector3.Transform(world, back);

        var flat = Rotation.Inverted * (world - Position);
        var size = Scale;
        return new(size.X == 0 ? 0 : flat.X / size.X, size.Y == 0 ? 0 : flat.Y / size.Y, size.Z == 0 ? 0 : flat.Z / size.Z);
    }

    /// <summary>Turned, not sized.</summary>
    public Vector3 ToWorldDirection(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 ToLocalDirection(Vector3 world) => Vector3.Transform(world, Rotation.Inverted);

    /// <summary>Turned and sized.</summary>
    public Vector3 ToWorldVector(Vector3 local) => Vector3.TransformNormal(local, ToWorld);
    public Vector3 ToLocalVector(Vector3 world) => ToLocalPoint(world + Position);

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        if (Parent is not null) (position, rotation) = (Parent.ToLocalPoint(position), Quaternion.Normalize(Parent.Rotation.Inverted * rotation));
        SetLocalPose(position, rotation);
    }

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        localPosition = Sound(position);
        localRotation = Sound(rotation);
        Moved();
    }

    /// <summary>Moves along the object's own axes, or the world's.</summary>
    public void Move(Vector3 by, bool inWorld = false) => Position += inWorld ? by : ToWorldDirection(by);

    /// <summary>Turns by pitch, yaw and roll about the object's own axes, or the world's.</summary>
    public void Turn(Vector3 angles, bool inWorld = false)
    {
        var turn = Quaternion.Euler(angles);
        if (inWorld) Rotation = Quaternion.Normalize(turn * Rotation);
        else LocalRotation = Quaternion.Normalize(localRotation * turn);
    }

    public void Turn(Vector3 worldAxis, float degrees) => Rotation = Quaternion.Normalize(Quaternion.About(worldAxis, degrees) * Rotation);

    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.About(axis, degrees);
        SetPose(point + turn * (Position - point), Quaternion.Normalize(turn * Rotation));
    }

    public void LookAt(Vector3 point, Vector3 up) => Rotation = Quaternion.Look(point - Position, up);
    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void SetParent(Transform parent, bool keepWorldPose = true)
    {
        if (parent is { IsDestroyed: true }) parent = null;
        if (!ReferenceEquals(parent, Parent)) Settle(parent, parent is null ? SceneObject.Scene : parent.SceneObject.Scene, keepWorldPose);
    }

    /// <summary>Comes to hang there, or to stand at the top of the scene; whoever wakes by it is there already.</summary>
    internal void Settle(Transform parent, Scene scene, bool keepWorldPose)
    {
        if (IsDestroyed) return;
        if (parent is not null && parent.IsBelow(this)) throw new InvalidOperationException($"{Name} can't hang on its own part {parent.Name}");

        Vector3 worldPosition = Position, worldScale = Scale;
        var worldRotation = Rotation;
        var self = SceneObject;
        // an element that comes onto a canvas had no size in pixels before, and no place unless somebody gave it one
        var arriving = keepWorldPose && parent is not null && self.Get<Pane>() is { IsOffCanvas: true } pane && parent.SceneObject.GetAbove<Canvas>() != null
            ? pane : null;
        if (arriving is { IsWherePut: true }) keepWorldPose = false;
        if (Parent is null) self.Scene?.RemoveRoot(self);
        LeaveParent();
        Parent = parent;
        if (parent is not null)
        {
            parent.ChildList.Add(this);
            parent.SceneObject.Hold(self);
            parent.Changes++;
        }
        if (keepWorldPose)
        {
            SetPose(worldPosition, worldRotation);
            if (arriving is null) localScale = parent is null ? worldScale : Divide(worldScale, parent.Scale);
        }
        Moved();
        arriving?.TakePlace();

        if (parent is null) scene?.AddRoot(self);
        if (!ReferenceEquals(scene, self.Scene)) Scene.Move(self, scene);
        Life.ActivityChanged(self);
    }

    /// <summary>Whether this is the other one, or hangs on it.</summary>
    public bool IsBelow(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, other)) return true;
        return false;
    }

    public int SiblingIndex
    {
        get => Parent?.ChildList.IndexOf(this) ?? SceneObject.Scene?.Roots.IndexOf(SceneObject) ?? 0;
        set
        {
            if (Parent is null) return;

            Parent.ChildList.Remove(this);
            Parent.ChildList.Insert(Math.Clamp(value, 0, Parent.ChildList.Count), this);
            Parent.Changes++;
        }
    }

    /// <summary>The child at the end of a path of names, such as "Body/Left Hand".</summary>
    public Transform Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
            if ((at = at.ChildList.Find(c => c.Name == name)) is null) return null;
        return at;
    }

    /// <summary>The first one with this name below, depth first.</summary>
    public Transform FindBelow(string name)
    {
        foreach (var child in ChildList)
            if (child.Name == name) return child;
            else if (child.FindBelow(name) is { } found) return found;
        return null;
    }

    internal void LeaveParent()
    {
        if (Parent is null) return;

        Parent.ChildList.Remove(this);
        Parent.Changes++;
        Parent = null;
    }

    /// <summary>By sizes, of which some may be nothing.</summary>
    internal static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y, b.Z == 0 ? a.Z : a.Z / b.Z);

    Vector3 Sound(Vector3 place) => place.IsSound ? place : Refuse(place, localPosition);
    Quaternion Sound(Quaternion turn) => turn.IsSound ? turn : Refuse(turn, localRotation);

    /// <summary>What is no number would spread to all that hangs on the object or touches it, so it stays as it is.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    T Refuse<T>(T wanted, T now)
    {
        // each frame may bring another
        if (!hasRefused) Log.Error($"{this} was to be moved by {wanted}\n{new System.Diagnostics.StackTrace(2)}");
        hasRefused = true;
        return now;
    }

    void Moved()
    {
        Changes++;
        ParentMoved();
    }

    void ParentMoved()
    {
        Version++;
        Presence?.Moved();
        // children of one whose pose is old already know
        if (poseOld && matrixOld) return;

        poseOld = matrixOld = true;
        foreach (var child in ChildList) child.ParentMoved();
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Renew()
    {
        if (Parent is null)
        {
            (position, rotation) = (localPosition, localRotation);
            scale = localScale;
        }
        else
        {
            position = Parent.ToWorldPoint(localPosition);
            rotation = Parent.Rotation * localRotation;
            scale = Parent.Scale * localScale;
        }
        poseOld = false;
    }
}
