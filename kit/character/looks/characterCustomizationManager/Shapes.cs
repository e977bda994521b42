namespace Qorvel;

/// <summary>The shapes of face and build, and what a saved game keeps of a look.</summary>
public partial class characterCustomizationManager
{
    public List<characterBlendShapeTypeInfo> characterBlendShapeTypeInfoList = [];

    [RunTime] public List<temporalBlendshapeInfo> temporalBlendshapeInfoList = [];

    /// <summary>Gives every mesh that has the shape so much of it: the body, and what is worn over it.</summary>
    /// <param name="blendShapeValue">A weight; with the end of a slider, a place on that.</param>
    /// <param name="useRandomFloatValue">Drawn by lot instead.</param>
    /// <param name="sliderMaxValue">-1 without a slider.</param>
    public void setBlendShapeValue(string blendShapeName, float blendShapeValue, bool useRandomFloatValue, float sliderMaxValue)
    {
        Log.If(showDebugPrint, $"{blendShapeName} {blendShapeValue} {sliderMaxValue}");
        float? drawn = null;
        foreach (var (mesh, shape) in ShapesNamed(blendShapeName))
        {
            var limits = shape.blendShapeLimits;
            float weight = sliderMaxValue > 0 ? blendShapeValue * limits.Y / sliderMaxValue : blendShapeValue;
            if (useRandomFloatValue) weight = drawn ??= Chance.Range(limits);
            mesh?.SetShape(shape.blendShapeIndex, MathF.Max(limits.X, MathF.Min(weight, limits.Y)));
        }
    }

    /// <returns>The place on a slider with that end; -1 when there is no such shape.</returns>
    public float getBlendShapeValue(string blendShapeName, float sliderMaxValue)
    {
        foreach (var (mesh, shape) in ShapesNamed(blendShapeName))
            return shape.blendShapeLimits.Y == 0 ? 0 : (mesh?.GetShape(shape.blendShapeIndex) ?? 0) * sliderMaxValue / shape.blendShapeLimits.Y;
        return -1;
    }

    /// <summary>The weights as they are now.</summary>
    public List<temporalBlendshapeInfo> getTemporalBlendshapeInfoList()
    {
        temporalBlendshapeInfoList.Clear();
        foreach (var group in characterBlendShapeTypeInfoList)
            foreach (var shape in group.characterBlendShapeInfoList)
                temporalBlendshapeInfoList.Add(
                    new() { Name = shape.Name, blendShapeValue = group.mainSkinnedMeshRenderer?.GetShape(shape.blendShapeIndex) ?? 0 });
        return temporalBlendshapeInfoList;
    }

    public void setBlendshapeList(List<temporalBlendshapeInfo> list)
    {
        foreach (var shape in list) setBlendShapeValue(shape.Name, shape.blendShapeValue, false, -1);
    }

    /// <summary>Takes up a saved choice in place of the present one.</summary>
    public void setCurrentAccessoriesList(List<string> list)
    {
        foreach (var (group, accessory) in ChosenAccessories.Where(a => !list.Contains(a.Accessory.Name)).ToList()) Choose(group, accessory, false);
        currentAccessoriesList = list;
        ShowAccessories();
    }

    IEnumerable<(SkinnedMeshRenderer Mesh, characterBlendShapeInfo Shape)> ShapesNamed(string name) =>
        characterBlendShapeTypeInfoList.SelectMany(group => group.characterBlendShapeInfoList, (group, shape) => (group.mainSkinnedMeshRenderer, shape))
            .Where(s => s.shape.Name == name);

    public class characterBlendShapeTypeInfo
    {
        public string Name = "";
        public SkinnedMeshRenderer mainSkinnedMeshRenderer;
        public List<characterBlendShapeInfo> characterBlendShapeInfoList = [];
    }

    public class characterBlendShapeInfo
    {
        public string Name = "";
        public int blendShapeIndex;
        /// <summary>A note of the designer's.</summary>
        public float blendShapeValue;
        /// <summary>The least and the most weight.</summary>
        public Vector2 blendShapeLimits = new(0, 100);
    }

    public class temporalBlendshapeInfo
    {
        public string Name = "";
        public float blendShapeValue;
    }
}
