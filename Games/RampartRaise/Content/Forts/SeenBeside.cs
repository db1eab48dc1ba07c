namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// In a scuffle one sees everybody, side by side: a rival before or behind the player, or another rival, is drawn beside him. Where he really is, and
/// is hit, stays the same.
/// </summary>
public sealed class SeenBeside : Component
{
    /// <summary>How far apart they are drawn, and from which distance behind each other on one can tell them apart as they are.</summary>
    private const float Apart = 1.8f, Deep = 2.6f;

    /// <summary>What each unit away from where he is drawn already costs: or whoever stands right behind somebody would leap to and fro.</summary>
    private const float Loyalty = .2f;

    private const float Pace = 5, Touch = .01f;

    private readonly List<Transform> _others = [];
    private readonly List<(float Aside, float Apart)> _near = [];
    private float _shift;

    public required RampartRaiseCharacter Fighter { get; init; }
    public required WalkAgent Agent { get; init; }
    public required Battlefield Field { get; init; }

    /// <summary>All that is drawn of him.</summary>
    public required Transform Look { get; init; }

    /// <summary>The player and the rivals who come before him stay where they are.</summary>
    protected override void OnStarted()
    {
        foreach (var other in Scenes.FindAll<RampartRaiseCharacter>())
            if (other._renderer != null && (!other.IsNPC || other.Id < Fighter.Id)) _others.Add(other._renderer.Transform);
    }

    protected override void OnLateUpdate()
    {
        var right = Stage.Current.Camera.Right;
        _shift = _shift.Nearing(Fighter.Alive && Agent.Enabled ? FindShift(right) : 0, Pace);
        Look.Position = Transform.Position + right * _shift;
    }

    /// <summary>The smallest one with which he stands beside all others, and on free ground.</summary>
    private float FindShift(Vector3 right)
    {
        _near.Clear();
        foreach (var other in _others) Note(other, right);
        var (best, least) = (0f, float.MaxValue);
        Consider(0);
        foreach (var (aside, apart) in _near)
        {
            Consider(aside + apart);
            Consider(aside - apart);
        }

        return best;

        void Consider(float shift)
        {
            float cost = MathF.Abs(shift) + Loyalty * MathF.Abs(shift - _shift);
            if (cost >= least) return;
            foreach (var (aside, apart) in _near)
                if (MathF.Abs(aside - shift) < apart - Touch) return;
            var place = Transform.Position + right * shift;
            if (shift == 0 || Field.IsFree(new(place.X, place.Z), edge: 0)) (best, least) = (shift, cost);
        }
    }

    /// <summary>Whoever stands about as far away from us: how far to his right, and how far apart the two should be seen.</summary>
    private void Note(Transform other, Vector3 right)
    {
        var way = (other.Position - Transform.Position) with { Y = 0 };
        float aside = Vector3.Dot(way, right), deep = (way - right * aside).LengthSquared() / (Deep * Deep);
        if (deep < 1) _near.Add((aside, Apart * MathF.Sqrt(1 - deep)));
    }
}
