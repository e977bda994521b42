namespace Engine;

public sealed partial class Animator
{
    public int LayerCount => layers.Length;

    /// <summary>-1 when there is no such layer.</summary>
    public int LayerIndex(string name) => Array.FindIndex(layers, l => l.Layer.Name == name);

    public float GetLayerWeight(int layer) => (uint)layer < layers.Length ? layers[layer].Weight : 0;

    public void SetLayerWeight(int layer, float weight)
    {
        if ((uint)layer < layers.Length) layers[layer].Weight = Math.Clamp(weight, 0, 1);
    }

    public StateInfo CurrentState(int layer = 0) => (uint)layer < layers.Length ? layers[layer].Current : default;

    /// <summary>The state that is being faded to; none outside a transition.</summary>
    public StateInfo NextState(int layer = 0) => (uint)layer < layers.Length ? layers[layer].Next : default;

    public bool IsInTransition(int layer = 0) => (uint)layer < layers.Length && layers[layer].IsFading;

    /// <summary>Changes to a state at once, from a share of its length on; without a layer, on the first that has the state.</summary>
    public bool Play(int state, int layer = -1, float at = 0) => GoTo(state, layer, 0, at) || Missing(state);
    public bool Play(string state, int layer = -1, float at = 0) => GoTo(Hash(state), layer, 0, at) || Missing(state);

    public bool CrossFade(int state, float seconds, int layer = -1, float at = 0) => GoTo(state, layer, seconds, at) || Missing(state);
    public bool CrossFade(string state, float seconds, int layer = -1, float at = 0) => GoTo(Hash(state), layer, seconds, at) || Missing(state);

    /// <summary>Fades for a share of the length of the state that plays now.</summary>
    public bool CrossFadeShare(int state, float share, int layer = -1, float at = 0) =>
        CrossFade(state, share * CurrentState(Math.Max(layer, 0)).Length, layer, at);
    public bool CrossFadeShare(string state, float share, int layer = -1, float at = 0) =>
        CrossFade(state, share * CurrentState(Math.Max(layer, 0)).Length, layer, at);

    bool GoTo(int state, int layer, float seconds, float at)
    {
        for (int i = 0; i < layers.Length; i++)
            if ((layer < 0 || layer == i) && layers[i].Fade(state, seconds, at)) return true;
        return false;
    }

    bool Missing(object state)
    {
        Log.Warning($"{Name}: no animation state {state}");
        return false;
    }
}
