namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>What whirls around a storm flies high behind it and low before it, so that its eyes and its mouth are never covered.</summary>
public sealed class RoundItsFace : Component
{
    /// <summary>All by the storm's size: how far away things pass, how high behind it, and how low before it.</summary>
    private const float Aside = .82f, High = 1.5f, Low = .06f;

    /// <summary>So many can be told apart; the rest is in the thick of it.</summary>
    private const int Most = 60;

    public required MunchSwellCharacter Storm { get; init; }

    protected override void OnLateUpdate()
    {
        float size = Storm._head.LocalScale.X;
        var middle = Storm.Transform.Position;
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - middle) with { Y = 0 });
        int seen = 0;
        foreach (var thing in Storm._suckPoint!.Object.Children)
        {
            if (++seen > Most && thing.Get<Eatable>() is { _renderer: { } look }) look.Opacity = 0;
            var off = thing.Transform.Position - middle;
            var way = off with { Y = 0 };
            float far = way.Length();
            if (far < .01f) continue;
            way /= far;
            float before = Vector3.Dot(way, toUs), share = Math.Clamp(before * 2 + .8f, 0, 1);
            if (share == 0) continue;
            var place = way * float.Lerp(far, MathF.Max(far, Aside * size), share);
            float most = float.Lerp(High, Low, Math.Clamp(before * 2 + .3f, 0, 1)) * size;
            thing.Transform.Position = middle + place with { Y = float.Lerp(off.Y, MathF.Min(off.Y, most), share) };
        }
    }
}
