/*
 * Checks that the text of one gate keeps running while the runner passes through its neighbour.
 * The pair is made from a chunk template, and the runner is set from place to place by hand.
 */
namespace Quandrel.Tests.Games.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TitanDash;
using Quandrel.TitanDash.Content;
using Xunit;

public sealed class GateTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void Who_runs_through_one_gate_goes_on_seeing_what_the_other_says(int size)
    {
        Content.RegisterAll(typeof(TitanDashContent).Assembly);
        var loading = Scenes.Load("TitanDash/Scene");
        world.Step();
        Scenes.Active = loading.Result;
        Scenes.Find<TitanDashCharacterEngine>()!._runningCamera.Priority = 99;
        var chunks = Assets.Load<TitanDashConfig>("TitanDashConfig").Result._chunkTemplates;
        chunks.First(static chunk => chunk.Inert.Object.GetInChildren<SizeColorGateVisual>(includeInactive: true) != null).Create();
        var gates = Scenes.FindAll<SizeColorGateVisual>();
        Vector3 own = gates[0].Transform.Position, other = gates[1].Transform.Position;
        // The test needs gates side by side: the same Z, and X of opposite signs, so that their
        // product is below zero.
        Assert.True(own.Z == other.Z && own.X * other.X < 0);

        var runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        runner.OnPlayerSizeScoreChange(size, .1f);
        // Goes in halves from 8 before the gate to 0.5 behind it; a negative number means he is
        // through.
        for (float before = 8; before > -1; before -= .5f)
        {
            runner.Transform.Position = own - new Vector3(0, 0, before);
            world.Step(20);
            Assert.True(gates[1]._sizeScoreTextMesh.IsRunning, $"{before} before the gates");
        }
    }
}
