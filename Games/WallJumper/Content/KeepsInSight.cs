namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The rig rises slowly and never sinks. On it, the camera hurries ahead of who leaps up, and looks down after who slides away: he stays in the
/// lower third of the picture. The next cactus is to be seen whole, too, or the one that he has just passed: for that it moves and steps back as
/// far as it can without losing him. It falls along with who falls, down to the beach.
/// </summary>
public sealed class KeepsInSight : Component
{
    private const float MostAbove = .2f, MostBelow = .55f, Soft = 6, Falling = 60;

    /// <summary>So much of the way to his wall it goes along with him.</summary>
    private const float Aside = .26f, AsidePace = 4;

    /// <summary>How much lower in the picture he falls: right above the key, so that one sees what stung him, and the beach around him.</summary>
    private const float Lowered = .2f;

    /// <summary>From the rig up to where the keys of the screen begin, and down to the lower edge of the picture.</summary>
    private const float Upper = 3.9f, Lower = 2.7f;

    /// <summary>How much more a cactus may ask for, and how far beyond that it may be.</summary>
    private const float MostRoom = 2.4f, OutOfReach = 3.4f, RoomPace = 2;

    /// <summary>What one unit of room takes: so far up, and so much farther away.</summary>
    private const float Rises = .65f, StepsBack = .062f;

    private const float OverHead = 1;

    private static readonly Vector3 Looked = new(0, AlleyScene.LookAbove, 0);

    private Vector3 seat;
    private float off, aside, room;

    public required global::WallJumper Jumper { get; init; }

    public required GrowingAlley Alley { get; init; }

    protected override void OnStarted() => seat = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        float above = Jumper.Transform.Position.Y - Jumper._camereParent.Position.Y;
        off = Jumper.IsAlive ? off.Nearing(above - Math.Clamp(above, -MostBelow, MostAbove), Soft) : off.Nearing(above + Lowered, Falling);
        aside = aside.Nearing(Jumper.Transform.Position.X * Aside, AsidePace);
        room = room.Nearing(Jumper.IsAlive ? FindRoom() : 0, RoomPace);
        Transform.LocalPosition = Looked + (seat - Looked) * (1 + MathF.Abs(room) * StepsBack) + new Vector3(aside, off + room * Rises, 0);
    }

    /// <summary>Above him, or negative for below him.</summary>
    private float FindRoom()
    {
        float head = Jumper.Transform.Position.Y + OverHead, rig = Jumper._camereParent.Position.Y;
        float above = Alley.NextTop(head) - rig - Upper ?? OutOfReach, below = rig - Lower - Alley.LastFoot(head) ?? OutOfReach;
        return above < OutOfReach ? Math.Clamp(above, 0, MostRoom) : below < OutOfReach ? -Math.Clamp(below, 0, MostRoom) : 0;
    }
}
