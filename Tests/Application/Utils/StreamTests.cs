/*
 * Checks how pairs of boolean streams are combined and how a controller owns its disposables. The
 * streams are plain subjects, so each OnNext runs the subscribers before it returns and the list
 * fills in a known order.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Utils;
using Quandrel.Utils;
using R3;
using Xunit;

public sealed class StreamTests
{
    [Fact]
    public void Joined_answers_wait_for_both_streams_and_then_follow_either()
    {
        using var first = new Subject<bool>();
        using var second = new Subject<bool>();
        var seen = new List<string>();
        using var both = first.WhenLatest(second).Subscribe(value => seen.Add($"and {value}"));
        using var without = first.WhenNotLatest(second).Subscribe(value => seen.Add($"not {value}"));
        using var any = first.OrLatest(second).Subscribe(value => seen.Add($"or {value}"));
        first.OnNext(true);
        Assert.Empty(seen);
        second.OnNext(false);
        second.OnNext(false);
        second.OnNext(true);
        // With the first stream at true, each false from the second gives this round. The repeated
        // false gives it again, as unchanged answers are not held back.
        string[] apart = ["and False", "not True", "or True"];
        Assert.Equal([.. apart, .. apart, "and True", "not False", "or True"], seen);
    }

    [Fact]
    public void A_controller_disposes_what_it_manages_once_and_latecomers_at_once()
    {
        int disposed = 0;
        var controller = new Controller();
        controller.Keep(Disposable.Create(() => disposed++));
        Assert.Equal(0, disposed);
        controller.Dispose();
        controller.Dispose();
        Assert.Equal(1, disposed);
        controller.Keep(Disposable.Create(() => disposed++));
        Assert.Equal(2, disposed);
    }

    /// <summary>
    /// Gives the test a way to call Manage from outside the controller.
    /// </summary>
    private sealed class Controller : ManagedDisposablesController
    {
        public void Keep(IDisposable item) => Manage(item);
    }
}
