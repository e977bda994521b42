namespace Qorvel;

/// <summary>What all have in common that make a new thing of a finished one.</summary>
public static class Refit
{
    /// <summary>Puts a copy of the template in place of a part and whatever goes together with it.</summary>
    /// <returns>Null without a template: then nothing is left of the part.</returns>
    public static SceneObject Exchange(SceneObject part, List<SceneObject> extras, SceneObject template, Transform parent)
    {
        // the thing is asked for its parts in the same frame
        part.DestroyNow();
        foreach (var extra in extras) extra.DestroyNow();
        extras.Clear();
        if (template == null) return null;

        var made = template.Clone(parent);
        made.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        return made;
    }

    /// <summary>A value, and what it is handed to.</summary>
    public class Setting
    {
        public string Name = "";
        public bool useBoolState, boolState;
        public EventList<bool> eventToSetBoolState = new();
        public bool useFloatValue;
        public float floatValue;
        public EventList<float> eventToSetFloatValue = new();

        public void HandOver()
        {
            if (useBoolState) eventToSetBoolState.Call(boolState);
            if (useFloatValue) eventToSetFloatValue.Call(floatValue);
        }
    }
}
