namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What somebody sees who has had a knock on the head. All of them show us their five points.</summary>
internal sealed class CirclingStars : Component
{
    private const float RoundsPerSecond = .42f, Wide = .62f, Size = .3f;

    private readonly SceneObject[] stars = new SceneObject[5];

    protected override void OnCreated()
    {
        for (int i = 0; i < stars.Length; i++)
            Object.Add(stars[i] = new SceneObject("Star", Vector3.Zero, scale: Size) { Treasure.StarShape.Airy(Palette.Yellow) });
    }

    protected override void OnUpdate()
    {
        float round = Clock.Time * RoundsPerSecond % 1;
        for (int i = 0; i < stars.Length; i++)
        {
            var (x, z) = MathF.SinCos((round + i / (float)stars.Length) * MathF.Tau);
            stars[i].Transform.LocalPosition = new Vector3(x, 0, z) * Wide;
        }
    }
}
