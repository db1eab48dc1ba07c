namespace Quandrel.Playtest;

using Quandrel.BrickDerby;
using Quandrel.Runtime;

/// <summary>Ten bricks, ten steps, a rocket home; then once more, gathering without building anything, until a rival is faster.</summary>
public sealed class BrickDerby : Playthrough
{
    private const string Game = "Brick Derby";

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, "Grab yellow, build up!");
        await player.Picture("brickderby-1-moon");
        var racer = Find();
        while (racer.Blocks.Count < Stairs.Count)
        {
            var from = racer.Transform.Position;
            var next = Scenes.FindAll<Block>().FindAll(block => block.IdIndex == 0 && !racer.Blocks.Contains(block)
                && block.Transform.Position.Y < .1f).MinBy(block => System.Numerics.Vector3.Distance(block.Transform.Position, from));
            if (next == null)
            {
                await player.Rest(.2);      // more are falling
                continue;
            }

            await player.Walk(racer.Transform, next.Transform.Position, .4f);
            await player.Until(() => racer.Blocks.Contains(next), "a brick on the back");
        }

        await player.Picture("brickderby-2-load");
        var zone = Scenes.FindAll<BuildZone>().Find(static zone => zone.IdIndex == 0)!;
        await player.Walk(racer.Transform, zone.Transform.Position - System.Numerics.Vector3.UnitZ * .5f, .25f);
        await player.Walk(racer.Transform, zone.Transform.Position + System.Numerics.Vector3.UnitZ * 2.2f, .25f);
        await player.Picture("brickderby-3-steps");
        await player.WalkInto(racer.Transform, zone.Transform.Position + System.Numerics.Vector3.UnitZ * Stairs.ToRocket, "Flying home!");
        Player.Expect(Stairs.Count, zone.Object.GetAllInChildren<BuildSlot>().Count(static slot => slot.IsBuilt), "Steps that were built");
        await player.Rest(1.6f);
        await player.Picture("brickderby-4-home");
        await player.Press("Begin Again");
        await player.See("Grab yellow, build up!");
        float start = Clock.Time;
        racer = Find();
        for (int i = 0; Sight.Find("Too late!") is null; i++)
        {
            var (x, z) = MathF.SinCos(i * 1.3f);
            var place = racer.Blocks.Count < 6 && Scenes.FindAll<Block>().Find(block => block.IdIndex == 0 && !racer.Blocks.Contains(block)
                && block.Transform.Position.Y < .1f) is { } brick
                ? brick.Transform.Position : new System.Numerics.Vector3(x * 2.6f, 0, z * 1.6f - 3.4f);
            float until = Clock.Time + 3;
            await player.WalkUntil(racer.Transform, place, way => way < .3f || Clock.Time > until || Sight.Find("Too late!") is not null);
            await player.Rest(.3);
            if (Clock.Time > start + 120) throw new PlayException("No rival gets home");
        }

        Player.Note("Seconds until a rival flies", MathF.Round(Clock.Time - start));
        await player.Rest(2);
        await player.Picture("brickderby-5-late");
        await ArcadeDoor.Leave(player);
    }

    private static BrickDerbyCharacter Find() => Scenes.FindAll<BrickDerbyCharacter>().Find(static racer =>
        !racer.IsNPC) ?? throw new PlayException("Nobody races here");
}
