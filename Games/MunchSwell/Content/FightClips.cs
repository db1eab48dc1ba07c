namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How bosses move, whatever they look like: all of them have a "Rig", and eyes that close.</summary>
internal static class FightClips
{
    private static readonly Vector3 Upright = Vector3.One;

    /// <summary>Draws back when the boss leaps, trembles when he lands, and shows him with the eater. Counted by the arena's size.</summary>
    public static readonly Clip CameraAfterDefeat = new Clip("After Defeat", 2.6f)
        .Move("Jolt", [(0, default), (.25f, new(-.4f, .8f, -2.6f)), (.37f, new(-.6f, .5f, -2.2f)), (.40f, new(-.4f, -.2f, -2)),
            (.44f, new(-.8f, .6f, -2.2f)),
            (.48f, new(-.6f, .1f, -2)), (.55f, new(-.7f, .2f, -1.8f)), (1, new(-.7f, .1f, -1))]);

    /// <summary>Comes up, hangs over the table, and lands before the eater, who is bowled over. Counted from his place.</summary>
    private static readonly Clip Leap = new Clip("Leap", 1.7f)
        .Move("Seat", [(0, default), (.16f, new(0, -.9f, .8f)), (.42f, new(-.7f, 5.5f, -3.2f)), (.52f, new(-.9f, 5.8f, -4.2f)),
            (.60f, new(-1, -.2f, -4.6f)), (.68f, new(-1, .35f, -4.6f)), (.75f, new(-1, -.2f, -4.6f)), (1, new(-1, -.2f, -4.6f))])
        .Scale("Seat", [(0, Upright), (.16f, new(1.14f, .78f, 1.14f)), (.34f, new(.88f, 1.2f, .88f)), (.58f, new(.92f, 1.14f, .92f)),
            (.62f, new(1.3f, .58f, 1.3f)), (.72f, new(.95f, 1.08f, .95f)),
            (.82f, Upright), (1, Upright)])
        .Call<Level.BossRoom>(.605f, static room => room.HitPlayer())
        .Call<Buffet>(.605f, static buffet => buffet.Crumble())
        .Call<ImpulseSource>(.605f, static shake => shake.Shake());

    public static Animator Arena() => new(new StateTable().Add("Still").AddTriggered("Attack", Leap));

    private static readonly Clip Waiting = new Clip("Waiting", 2.6f, loops: true)
        .Scale("Rig", [(0, Upright), (.25f, new(.985f, 1.03f, .985f)), (.5f, Upright), (.75f, new(1.015f, .98f, 1.015f)), (1, Upright)])
        .Turn("Rig", [(0, default), (.25f, new(0, 5, 2)), (.75f, new(0, -5, -2)), (1, default)])
        .Scale("Eyes", [(0, 1), (1, 1)]).Scale("Shut Eyes", [(0, 0), (1, 0)]).Scale("Maw", [(0, 0), (1, 0)]);

    private static readonly Clip Hit = new Clip("Hit", .24f)
        .Scale("Rig", [(0, Upright), (.3f, new(1.10f, .91f, 1.08f)), (.65f, new(.97f, 1.04f, .97f)), (1, Upright)])
        .Turn("Rig", [(0, default), (.3f, new(-7, 3, -2)), (1, default)])
        .Scale("Maw", [(0, new Vector3(.85f, .7f, 1)), (.3f, new(1.05f, 1.1f, 1)), (.7f, new(.9f, .75f, 1)), (1, new(.6f, .3f, 1))]);

    /// <summary>Fed up to here: he sways, yawns, and falls asleep on the table.</summary>
    private static readonly Clip Sleep = new Clip("Asleep", 2.2f)
        .Scale("Rig", [(0, Upright), (.12f, new(1.24f, .84f, 1.2f)), (.28f, new(.9f, 1.16f, .94f)), (.45f, new(1.12f, .96f, 1.1f)),
            (.66f, new(1.2f, .80f, 1.18f)), (.75f, new(1.1f, .92f, 1.08f)),
            (1, new(1.14f, .86f, 1.12f))])
        .Turn("Rig", [(0, default), (.12f, new(-10, 0, 0)), (.3f, new(-4, 8, 9)), (.45f, new(-2, -6, -8)), (.66f, new(26, 12, 14)),
            (.75f, new(20, 12, 12)), (1, new(24, 12, 13))])
        .Scale("Maw", [(0, 1), (.12f, 0), (1, 0)]).Scale("Eyes", [(0, 1), (.3f, 1), (.42f, 0), (1, 0)])
        .Scale("Shut Eyes", [(0, 0), (.3f, 0), (.42f, 1), (1, 1)]);

    public static Animator Boss() =>
        new(new StateTable().Add("Waiting", Waiting).AddTriggered("Take Damage", Hit, next: "Waiting", restarts: true).AddTriggered("Die", Sleep));
}
