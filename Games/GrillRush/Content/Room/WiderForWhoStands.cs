namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whose feet touch the edge of a mat stands on it. Whoever runs past shall get nothing that he didn't come for.</summary>
internal sealed class WiderForWhoStands : Component
{
    private const float Wider = 1.2f, Standing = .3f;

    private BoxCollider reach = null!;
    private Body? hero;
    private Vector3 usual;

    protected override void OnStarted()
    {
        reach = Object.Require<BoxCollider>();
        usual = reach.Size;
        hero = Scenes.FindTagged("Player")?.Get<Body>();
    }

    protected override void OnPhysicsStep()
    {
        if (hero == null) return;
        bool isStanding = hero.Velocity.LengthSquared() < Standing * Standing;
        reach.Size = isStanding ? usual + new Vector3(Wider, 0, Wider) : usual;
    }
}
