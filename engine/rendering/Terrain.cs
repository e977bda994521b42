namespace Engine;

/// <summary>A wide piece of ground whose kind changes from place to place: says what lies where.</summary>
public sealed class Terrain : Behaviour
{
    /// <summary>How far it goes along X and Z from where the object stands, in metres.</summary>
    public Vector2 Size = new(100, 100);
    /// <summary>For each kind of ground, how much of it lies in each cell: the first index counts along X, the second along Z.</summary>
    public float[][,] Layers = [];

    /// <summary>Which kind covers most of the ground at a place; the first of equals. Beyond the edge, what lies at the edge.</summary>
    public int LayerAt(Vector3 place)
    {
        var from = place - Transform.Position;
        int main = 0;
        float most = 0;
        for (int i = 0; i < Layers.Length; i++)
        {
            var layer = Layers[i];
            float share = layer[Cell(from.X / Size.X, layer.GetLength(0)), Cell(from.Z / Size.Y, layer.GetLength(1))];
            if (share > most) (main, most) = (i, share);
        }
        return main;
    }

    static int Cell(float share, int count) => Math.Clamp((int)(share * count), 0, count - 1);
}
