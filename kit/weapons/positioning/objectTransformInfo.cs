/*
 * Copies the local position and rotation of a transform with Of and puts them on another with Lay.
 * Scale is not kept, and the result depends on the parent of the one it is laid on.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Where something lies below its parent.</summary>
public class objectTransformInfo
{
    public Vector3 objectPosition;
    public Quaternion objectRotation = Quaternion.Identity;

    public static objectTransformInfo Of(Transform thing) => new() { objectPosition = thing.LocalPosition, objectRotation = thing.LocalRotation };
    public void Lay(Transform thing) => thing.SetLocalPose(objectPosition, objectRotation);

    public override string ToString()
    {
        return $"{Text(objectPosition)}_{Text(objectRotation.Angles)}";

        // The invariant culture keeps the decimal point; a decimal comma would run into the commas
        // between the numbers.
        static string Text(Vector3 value) => string.Create(CultureInfo.InvariantCulture, $"({value.X:F7}, {value.Y:F7}, {value.Z:F7})");
    }
}

public class objectsTransformInfo
{
    public string Name = "";
    public List<objectTransformInfo> objectTransformInfoList = [];
}
