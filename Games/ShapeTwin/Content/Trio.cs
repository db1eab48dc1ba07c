namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Three alike have met: they come up to us side by side, hop for joy and burst into stars. For the rules they are gone; only their looks are here.
/// </summary>
public sealed class Trio : Component
{
    private const float Rises = .2f, Bursts = .85f, Gone = .97f, Large = 1.2f, Apart = 1.25f, Outline = 6, Nearer = 4.6f, Behind = 1.3f,
        HopHeight = .34f, Hops = 2, Turns = 16;

    /// <summary>Over the row in which they stood.</summary>
    private static readonly Vector3 Middle = new(0, .9f, -1.55f);

    private readonly (Transform Look, Vector3 From, float Size)[] _toys;
    private readonly Quaternion _rotation;
    private readonly Action<Vector3> _burst;
    private float _time;
    private bool _hasBurst;

    /// <param name="burst">Called for each of them, with a place behind it.</param>
    private Trio(Item[] items, Action<Vector3> burst)
    {
        Array.Sort(items, static (one, other) => one.Model.Transform.Position.X.CompareTo(other.Model.Transform.Position.X));
        _toys = Array.ConvertAll(items, static item =>
            (item.Model.Transform, item.Model.Transform.Position, item.Model.Transform.Scale.X));
        var turn = items[0]._menuRotation;
        (_rotation, _burst) = (Angles3.ToRotation(turn.X, turn.Y, turn.Z), burst);
    }

    public static Trio Show(Item[] items, Action<Vector3> burst)
    {
        var trio = new Trio(items, burst);
        var stage = new SceneObject("Trio") { trio };
        items[0].Object.Scene!.Add(stage);
        foreach (var item in items)
        {
            item.Model.Transform.KillTweens();
            item.Model.SetParent(stage);
            (item._outline.OutlineWidth, item._outline.OutlineColour) = (Outline, Rgba.White);
        }

        return trio;
    }

    /// <summary>The next three are there already.</summary>
    public void MakeRoom() => _time = MathF.Max(_time, Bursts);

    protected override void OnLateUpdate()
    {
        _time += Clock.Delta;
        float up = Ease.OutBack.At(MathF.Min(1, _time / Rises)), away = Math.Clamp((_time - Bursts) / (Gone - Bursts), 0, 1);
        float hop = MathF.Abs(MathF.Sin(Math.Clamp((_time - Rises) / (Bursts - Rises), 0, 1) * Hops * MathF.PI)) * HopHeight;
        var camera = Stage.Current.Camera;
        for (int i = 0; i < _toys.Length; i++)
        {
            var (look, from, size) = _toys[i];
            var place = Middle + Vector3.UnitX * ((i - 1) * Apart) - camera.Forward * Nearer + camera.Up * hop;
            look.Position = Vector3.Lerp(from, place, up);
            look.LocalScale = new(float.Lerp(size, Large, up) * (1 - away));
            look.Rotation = look.Rotation.Nearing(_rotation, Turns);
            if (away > 0 && !_hasBurst) _burst(place + camera.Forward * Behind);
        }

        _hasBurst |= away > 0;
        if (away == 1) Object.Destroy();
    }
}
