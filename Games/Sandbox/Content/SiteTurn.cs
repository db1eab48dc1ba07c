namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// One building after the other: until the last one stands, this site takes no blocks and shows nothing. What the player carries so goes where he
/// was sent with it.
/// </summary>
public sealed class SiteTurn : Component
{
    private const float GrowSeconds = .5f;

    private readonly SoundSource source = new();

    /// <summary>What has to stand first; none: nothing.</summary>
    public required Construction? Before { get; init; }
    public required Collider Reach { get; init; }

    /// <summary>What one sees of it: its squares and its labels.</summary>
    public required SceneObject[] Shown { get; init; }

    public bool IsOpen { get; private set; }

    protected override void OnStarted()
    {
        Object.Add(source);
        if (Before == null)
        {
            IsOpen = true;
            return;
        }

        Reach.Enabled = false;
        foreach (var part in Shown) part.SetActive(false);
        Before.Completed += Open;
    }

    private void Open()
    {
        if (!Object.ActiveSelf) return;     // built by hand before its turn
        IsOpen = Reach.Enabled = true;
        source.Play(Quandrel.Art.SoundBook.Appear);
        foreach (var part in Shown)
        {
            part.SetActive(true);
            var size = part.Transform.LocalScale;
            part.Transform.LocalScale = size with { Y = .01f };
            part.Transform.TweenScale(size, GrowSeconds).Ease(Ease.OutBack);
        }
    }
}
