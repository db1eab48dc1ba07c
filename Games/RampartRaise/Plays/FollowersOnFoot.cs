namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>The same desk on foot: the crowd runs after the player, takes what he touches, and follows him to the shredder with it.</summary>
public sealed class FollowersOnFoot : Playthrough
{
    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Followers on Foot", "Walk to a thing!");
        var (crowd, leader) = (Foreman.Crowd, PlayerController.Instance!.Transform);
        int first = crowd._followers.Count;
        for (int trip = 1; crowd._followers.Count < first + 6; trip++)
        {
            var thing = crowd.Liftables.Where(thing => !thing.ConstructionPart && thing.LiftSlots.Count <= crowd._availableFollowers.Count)
                .MinBy(thing => Vector3.Distance(thing.Transform.Position, leader.Position)) ?? throw new PlayException("Nothing is left to carry");
            await player.FindWay(leader, thing.Transform.Position, .7f);
            await player.Until(() => thing.BeingLifted, "the thing to rise");
            if (trip == 2) await player.Picture("onfoot-1-lifted");
            int people = crowd._followers.Count;
            await player.FindWay(leader, crowd.Shredder!.Transform.Position + new Vector3(0, 0, -1.9f), .4f);
            if (trip == 2) await player.Picture("onfoot-2-shredder");
            await player.Until(() => crowd._followers.Count > people, "somebody new");
        }

        await ArcadeDoor.Leave(player);
    }
}
