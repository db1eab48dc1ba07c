namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets whoever stands where something is put up hop to the nearest free floor, rather before it than behind.</summary>
internal sealed class HopsAside : Component
{
    private const float Height = .55f, Seconds = .35f, HandsHigh = .5f, Core = .2f, Waist = .4f, Farthest = 4.4f, Step = .2f;

    /// <summary>Degrees from the way to the viewer. Behind a thing there may be a wall, and a pad behind that: there only in need.</summary>
    private static readonly float[][] Ways = [[0, 35, -35, 75, -75], [115, -115, 180]];

    private readonly Collider[] found = new Collider[1];

    public required Body Body { get; init; }

    protected override void OnUpdate()
    {
        var place = Transform.Position;
        if (Body.IsKinematic || IsFree(place, Core)) return;
        foreach (float[] ways in Ways)
            for (float far = Step; far <= Farthest; far += Step)
                foreach (float way in ways)
                {
                    var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
                    var aside = place + new Vector3(sin, 0, -cos) * far;
                    if (MathF.Abs(aside.X) > DollHouse.HouseWide / 2 || !IsFree(aside, Waist)) continue;
                    Body.IsKinematic = true;
                    Transform.TweenJump(aside, Height, Seconds).Ease(Ease.Linear).OnComplete(() => Body.IsKinematic = false);
                    return;
                }
    }

    private bool IsFree(Vector3 place, float around) =>
        Physics.OverlapSphere(place + new Vector3(0, HandsHigh, 0), around, found, Layers.Mask(Layers.Ground)) == 0;
}
