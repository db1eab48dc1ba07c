namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The more people the player has aboard, the more he towers over them, and the smaller they are: each face is seen between the others.
/// </summary>
internal sealed class Stature : Component
{
    private const float Captain = 1.22f, Crew = .8f, PerSecond = 4;

    /// <summary>So many still have room beside each other; with so many the difference is greatest.</summary>
    private const int Few = 3, Many = 8;

    private float size = 1;

    public required RaftCharacter Person { get; init; }
    public required Transform Figure { get; init; }

    private float Wanted
    {
        get
        {
            if (Person.MyRaftBlock == null || !Person.MyRaftBlock.MyRaft.PlayerRaft) return 1;
            var crew = Person.MyRaftBlock.MyRaft.Crew;
            float crowd = Math.Clamp((crew.Count - Few) / (float)(Many - Few), 0, 1);
            return float.Lerp(1, crew.Count > 0 && crew[0] == Person ? Captain : Crew, crowd);
        }
    }

    protected override void OnUpdate()
    {
        size = size.Nearing(Wanted, PerSecond);
        Figure.LocalScale = new(Sailors.Size * size);
    }
}
