namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>An arrow or a word at a place goes when the player is there, as it would hang before his face, and while a card speaks.</summary>
internal sealed class ClearOfHero : Component
{
    private const float PerSecond = 12, Aside = .95f, Above = 1.25f, Head = 1.35f;

    private Transform? hero;
    private Overlook? view;
    private float full, share = 1;

    /// <summary>From so near he has found what it points to, and it would hang over nothing but him.</summary>
    public float Found { get; init; }

    protected override void OnStarted()
    {
        full = Transform.LocalScale.X;
        hero = Scenes.FindTagged("Player")?.Transform;
        view = Scenes.Find<Overlook>();
    }

    protected override void OnLateUpdate()
    {
        if (hero == null || view == null) return;
        var (right, up) = (Stage.Current.Camera.Right, Stage.Current.Camera.Up);
        var way = Transform.Position - hero.Position - new Vector3(0, Head, 0);
        bool isOnHim = MathF.Abs(Vector3.Dot(way, right)) < Aside && MathF.Abs(Vector3.Dot(way, up)) < Above;
        isOnHim |= (way with { Y = 0 }).Length() < Found;
        share = share.Nearing(isOnHim || view.IsOverCard ? 0 : 1, PerSecond);
        Transform.LocalScale = new(full * share);
    }
}
