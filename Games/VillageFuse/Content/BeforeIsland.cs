namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;

/// <summary>Floats between the keys, before all that the player needs, however large the island has become.</summary>
internal sealed class BeforeIsland : Component
{
    private const float Before = 5.45f, Size = .84f, Pace = 1.5f, Height = .07f;

    private bool isPlaced;

    public required Overview View { get; init; }

    protected override void OnUpdate()
    {
        if (View.Share == 0) return;
        var place = (View.Middle + BoardScene.ToUs * Before * View.Share) with { Y = Height };
        float size = View.Share * Size;
        Transform.Position = isPlaced ? Transform.Position.Nearing(place, Pace) : place;
        Transform.LocalScale = new(isPlaced ? Transform.LocalScale.X.Nearing(size, Pace) : size);
        isPlaced = true;
    }
}
