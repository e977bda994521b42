namespace Qorvel;

/// <summary>Gives materials their colours back, within some seconds.</summary>
public class changeObjectColors : Behaviour
{
    /// <summary>Seconds by the end of which nothing is left of the other colours.</summary>
    const float Settles = 3;

    [RunTime] public bool changeColors;

    readonly List<(Material Material, Color Goal)> changing = [];
    float timer;

    public void setCurrentColors(List<Material> newMaterials, List<Color> newColors)
    {
        changing.Clear();
        changing.AddRange(newMaterials.Zip(newColors));
        (timer, changeColors) = (0, true);
    }

    protected override void OnFrame()
    {
        if (!changeColors) return;

        timer += Time.FrameTime;
        foreach (var (material, goal) in changing) material?.Color = Color.Lerp(material.Color, goal, MathF.Min(timer / Settles, 1));
        if (timer >= Settles) changeColors = false;
    }
}
