namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps what is drawn of something out of the picture until its turn has come, and lets it spring up then.</summary>
internal sealed class SpringsUp : Component
{
    private const float Tiny = .01f, Seconds = .4f;

    private Vector3[] sizes = [];

    public required Transform[] Looks { get; init; }
    public required Func<bool> IsTurn { get; init; }

    protected override void OnCreated()
    {
        sizes = Array.ConvertAll(Looks, static look => look.LocalScale);
        foreach (var look in Looks) look.LocalScale *= Tiny;
    }

    protected override void OnUpdate()
    {
        if (!IsTurn()) return;
        Enabled = false;
        for (int i = 0; i < Looks.Length; i++) Looks[i].TweenScale(sizes[i], Seconds).Ease(Ease.OutBack);
    }
}
