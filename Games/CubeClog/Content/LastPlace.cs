namespace Quandrel.CubeClog.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>All places turn red as soon as only one of them is free, and throb once none is.</summary>
public sealed class LastPlace : Component
{
    private const float Pace = 9, Much = .06f;

    private Rgba _calm;
    private float _size;

    public required Cell[] Tray { get; init; }
    public required MeshRenderer Mat { get; init; }

    protected override void OnCreated() => (_calm, _size) = (Mat.Colour, Transform.LocalScale.X);

    protected override void OnUpdate()
    {
        int free = 0;
        foreach (var place in Tray)
            if (place.MyBlock == null) free++;
        Mat.Colour = free <= 1 ? Palette.Red : _calm;
        Transform.LocalScale = new(_size * (free == 0 ? 1 + Much * MathF.Sin(Clock.Time * Pace) : 1));
    }
}
