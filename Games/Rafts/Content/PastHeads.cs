namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What is drawn of a flying ball: it slips away behind any head that it would touch in the picture, so that nobody seems to wear it.
/// </summary>
public sealed class PastHeads : Component
{
    /// <summary>From where somebody sits to the middle of his head.</summary>
    private const float Head = .9f;

    /// <summary>So near to the middle of a head nothing is seen of it, and so far from it all.</summary>
    private const float Gone = .5f, Whole = .8f;

    private List<RaftCharacter> people = [];

    public required float Size { get; init; }

    /// <summary>Begins anew behind the head, or it would lie across the face.</summary>
    public required Trail Trail { get; init; }

    protected override void OnStarted() => people = Scenes.FindAll<RaftCharacter>();

    protected override void OnLateUpdate()
    {
        var (eye, ahead) = (Stage.Current.Camera.Position, Stage.Current.Camera.Forward);
        var way = Transform.Position - eye;
        way /= Vector3.Dot(way, ahead);
        float nearest = Whole;
        foreach (var person in people)
        {
            if (person == null) continue;
            var head = person.Transform.Position + Head * Vector3.UnitY;
            nearest = MathF.Min(nearest, Vector3.Distance(eye + way * Vector3.Dot(head - eye, ahead), head));
        }

        if (nearest < Whole) Trail.Clear();
        Transform.LocalScale = new(Size * Math.Clamp((nearest - Gone) / (Whole - Gone), 0, 1));
    }
}
