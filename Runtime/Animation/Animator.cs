namespace Quandrel.Runtime;

using System.Runtime.InteropServices;

/// <summary>
/// Animates its object by tables of states. Game code writes values and triggers by name; they are looked at once a frame, after all
/// writes. A name that no table uses changes nothing, and is mentioned once in the log.
/// </summary>
public sealed class Animator : AnimationPlayer
{
    private readonly Dictionary<string, float> values = [];
    private readonly List<(string Name, long Frame)> triggers = [];
    private readonly StateTable[] tables;
    private AnimatorLayer[]? layers;
    private long writtenIn = long.MaxValue;         // the frame of the first write that was not looked at yet

    /// <summary>
    /// Several tables play side by side, the later ones over the earlier ones. A part that two of them move needs a pose in every
    /// state of the earlier one: nothing else would put it back.
    /// </summary>
    public Animator(params StateTable[] tables) => this.tables = tables;

    private AnimatorLayer[] Layers => layers ??= Array.ConvertAll(tables, table => new AnimatorLayer(table, this));

    public void Set(string name, bool value) => Set(name, value ? 1f : 0);

    public void Set(string name, int value) => Set(name, (float)value);

    public void Set(string name, float value)
    {
        ref float present = ref CollectionsMarshal.GetValueRefOrAddDefault(values, name, out bool isKnown);
        present = value;
        if (!isKnown) Check(name);
        writtenIn = Math.Min(writtenIn, Frame);
    }

    /// <summary>Asks for what the trigger brings about in the state reached by then; lost if that is nothing, or while switched off.</summary>
    public void Trigger(string name)
    {
        triggers.Add((name, Frame));
        Check(name);
        writtenIn = Math.Min(writtenIn, Frame);
    }

    public float Get(string name, float otherwise) => values.GetValueOrDefault(name, otherwise);

    public bool IsOn(string name) => values.GetValueOrDefault(name) != 0;

    /// <summary>Goes to a state at once, whatever the table says, from a moment of its clip (0 to 1).</summary>
    public void Play(string state, float at = 0, int layer = 0)
    {
        if (layer < Layers.Length) Layers[layer].Play(state, at);
    }

    /// <summary>Plays the present state again from a moment of its clip (0 to 1).</summary>
    public void PlayFrom(float at, int layer = 0) => Play(StateOf(layer), at, layer);

    /// <summary>Lets a table show its poses, or leaves the parts to the tables before it. There are no half measures: it shows from .5 on.</summary>
    public void SetWeight(int layer, float weight)
    {
        if (layer < Layers.Length) Layers[layer].IsShown = weight >= .5f;
    }

    public string StateOf(int layer = 0)
    {
        CatchUp();
        return layer < Layers.Length ? Layers[layer].State : "";
    }

    /// <summary>How long the present state takes, in seconds of game time; 0 without a clip. A trigger shows here one frame later.</summary>
    public float LengthOf(int layer = 0)
    {
        CatchUp();
        return layer < Layers.Length ? Layers[layer].Length : 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Shown before the first frame is drawn, so that nothing flashes up in its rest pose.
        foreach (var layer in Layers) layer.Wake();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        triggers.Clear();
        if (Object.IsActive) return;
        foreach (var layer in Layers) layer.Sleep();
    }

    internal override void Advance(float seconds)
    {
        Evaluate();
        foreach (var layer in Layers) layer.Advance(seconds);
    }

    private void Check(string name)
    {
        foreach (var table in tables)
            if (table.Knows(name)) return;
        if (World.IsHere && Object != null && World.Current.Get<AnimationSystem>().IsNew(name))
            Log.Warning($"The animator of \"{Object.Path}\" knows no \"{name}\".");
    }

    private static long Frame => World.IsHere ? World.Current.Clock.FrameCount : 0;

    /// <summary>What was written late in the last frame, after the animators had moved, must show in this one.</summary>
    private void CatchUp()
    {
        if (writtenIn < Frame && IsRunning) Evaluate();
    }

    private void Evaluate()
    {
        writtenIn = long.MaxValue;
        foreach (var layer in Layers)
        {
            layer.Settle(values);
            for (int i = 0; i < triggers.Count; i++)
                if (triggers[i].Frame >= Frame - 1) layer.Pull(triggers[i].Name, values);
        }

        triggers.Clear();
    }
}
