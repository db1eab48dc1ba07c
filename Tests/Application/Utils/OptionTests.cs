/*
 * Defines how Option behaves: when a value counts as absent, how operations pass absence on, and
 * how options work with loops, sequences, tuples and reactive properties. The default of an Option
 * is the absent one, which None and NoText supply. Many tests pass null in place of a delegate to
 * prove that it is not called. The private Moody struct supplies a value whose default is not
 * equal to itself, to expose comparisons that look inside an absent option.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;
using Xunit;

public sealed class OptionTests
{
    private static readonly Option<int> None = default;
    private static readonly Option<string> NoText = default;

    [Fact]
    public void Only_a_null_reference_is_absent()
    {
        string? missing = null;
        int? noNumber = null, zero = 0;
        Assert.False(missing.ToOption().HasValue);
        Assert.False(noNumber.ToOption().HasValue);
        Assert.True("".ToOption().HasValue);
        // A nullable number is unwrapped into an option of the plain type, and zero stays a
        // present value.
        Assert.True(zero.ToOption().Is(0));
        Assert.True(false.ToOption().HasValue);
        Assert.True(default(DateTime).ToOption().HasValue);
        // Wrapping an option gives a present outer option whose value is the absent inner one;
        // Flatten removes that layer.
        Assert.True(NoText.ToOption().HasValue);
        Assert.False(NoText.ToOption().Flatten().HasValue);
    }

    [Fact]
    public void A_loop_runs_once_or_not_at_all_each_time()
    {
        int runs = 0;
        var five = 5.ToOption();
        // Each foreach must start afresh, so two rounds add 5 twice; a loop over None would
        // overwrite the sum with -1.
        for (int i = 0; i < 2; i++)
            foreach (int value in five) runs += value;
        foreach (int _ in None) runs = -1;
        Assert.Equal(10, runs);
        // After the single value the cursor stays at its end however often it is moved, and
        // Current still holds 5.
        var cursor = five.GetEnumerator();
        Assert.Equal((true, false, false, 5), (cursor.MoveNext(), cursor.MoveNext(), cursor.MoveNext(), cursor.Current));
    }

    /// <summary>
    /// Subscribing reports the current absent state first. Setting default again must stay silent,
    /// which works only if two absent options are equal without asking Moody, whose defaults are
    /// unequal. The second "a" is silent too, so four entries remain.
    /// </summary>
    [Fact]
    public void A_property_announces_an_option_only_when_it_changes()
    {
        using var property = new ReactiveProperty<Option<Moody>>();
        var seen = new List<bool>();
        using var _ = property.Subscribe(option => seen.Add(option.HasValue));
        property.Value = default;
        property.Value = new Moody("a").ToOption();
        property.Value = new Moody("a").ToOption();
        Assert.True(property.HasOptionValue());
        property.Value = new Moody("b").ToOption();
        property.Value = default;
        Assert.Equal([false, true, true, false], seen);
    }

    /// <summary>
    /// The null delegates would throw if they were called, so each line also proves that an absent
    /// option returns before it reaches them.
    /// </summary>
    [Fact]
    public void Operations_leave_an_absent_option_alone()
    {
        Assert.False(None.Map<int, string>(null!).HasValue);
        Assert.False(None.Filter(null!).HasValue);
        Assert.False(None.FlatMap<int, int>(null!).HasValue);
        Assert.False(None.Exists(null!));
        Assert.False(None.Is(0));
        Assert.Equal(7, None.GetOrElse(7));
        Assert.Equal("", NoText.GetOrEmpty());
        None.Match(null!);
        Assert.Equal("none", None.Match(_ => "some", () => "none"));
        bool called = false;
        None.MatchNone(() => called = true);
        Assert.True(called);
    }

    [Fact]
    public void Operations_reach_a_present_value()
    {
        var five = 5.ToOption();
        // A mapping that returns null yields an absent option, while one that returns an empty
        // text yields a present one.
        Option<string> lost = five.Map(_ => (string?)null);
        Assert.False(lost.HasValue);
        Assert.True(five.Map(_ => "").HasValue);
        Assert.True(five.ConditionalMap(x => x > 4, x => x * 2).Is(10));
        Assert.False(five.ConditionalMap(x => x > 5, x => x * 2).HasValue);
        Assert.True(five.FlatMap(x => (x + 1).ToOption()).Is(6));
        Assert.Equal(5, five.GetOrElse(7));
        Assert.Equal("5", five.Match(x => $"{x}", () => "none"));
        five.MatchNone(null!);
        // The first present option from the left wins, so 6 is passed over.
        Assert.True((None | five | 6.ToOption()).Is(5));
        // The counterpart of None.Match(null!): with a value present the delegate is really
        // called, so a null one throws.
        Assert.Throws<NullReferenceException>(() => five.Match(null!));
    }

    /// <summary>
    /// Two missing texts do not count as equal here, unlike two absent options compared as a whole.
    /// </summary>
    [Theory]
    [InlineData("Gem", "Gem", true)]
    [InlineData("Gem", "gem", false)]
    [InlineData(null, null, false)]
    [InlineData(null, "Gem", false)]
    public void Texts_are_equal_only_when_both_are_there(string? a, string? b, bool equal) =>
        Assert.Equal(equal, a.ToOption().IsValueEqualTo(b.ToOption()));

    /// <summary>
    /// The filter only decides whether to keep a text and does not trim it: " a " keeps its spaces.
    /// It works alike on a plain text and on an option.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData(" \t", false)]
    [InlineData(" a ", true)]
    public void Blank_texts_can_be_left_out(string? text, bool kept)
    {
        Assert.Equal(kept ? text.ToOption() : default, text.FilterNullOrWhiteSpace());
        Assert.Equal(kept ? text.ToOption() : default, text.ToOption().FilterNullOrWhiteSpace());
    }

    /// <summary>
    /// IsValidFalse needs a present false, so it is not the negation of IsTrue: a missing answer
    /// fails both.
    /// </summary>
    [Theory]
    [InlineData(true, true, false)]
    [InlineData(false, false, true)]
    [InlineData(null, false, false)]
    public void A_missing_answer_is_neither_yes_nor_no(bool? answer, bool yes, bool no) =>
        Assert.Equal((yes, no), (answer.ToOption().IsTrue(), answer.ToOption().IsValidFalse()));

    [Fact]
    public void Destroyed_objects_are_filtered_out()
    {
        using var world = new World();
        var item = new SceneObject("Coin");
        var option = item.ToOption();
        Assert.True(option.FilterDestroyed().HasValue);
        item.DestroyNow();
        // ToOption looks only at the reference, which outlives the object. The filters ask about
        // destruction when they are called, so an option made earlier is caught as well.
        Assert.Equal((true, false, false), (item.ToOption().HasValue, item.FilterNull().HasValue, option.FilterDestroyed().HasValue));
    }

    [Fact]
    public void Values_are_taken_from_sequences_only_as_far_as_needed()
    {
        int read = 0;
        bool released = false;
        IEnumerable<Option<int>> Source()
        {
            try
            {
                foreach (var option in new[] { None, 3.ToOption(), None, 4.ToOption() })
                {
                    read++;
                    yield return option;
                }
            }
            finally { released = true; }
        }

        var values = Source().ExtractValues();
        // Building the sequence reads nothing; the source runs only when values are asked for.
        Assert.Equal(0, read);
        Assert.True(values.FirstAsOption().Is(3));
        // Finding 3 takes two reads, the absent entry and then 3 itself. The finally block has
        // run, so the enumerator was disposed although the source was not read to its end.
        Assert.Equal((2, true), (read, released));
        // Enumerating again restarts the source and reads its four entries, which brings the count
        // to 2 + 4 = 6.
        Assert.Equal([3, 4], values);
        Assert.Equal(6, read);
    }

    [Fact]
    public void The_first_element_may_be_missing()
    {
        string?[] texts = [null, "b", "bc"];
        Assert.False(texts.FirstAsOption().HasValue);
        // Where hides the array behind a plain sequence, so the null first element is checked
        // without a list to index.
        Assert.False(texts.Where(_ => true).FirstAsOption().HasValue);
        Assert.False(Array.Empty<int>().FirstAsOption().HasValue);
        Assert.True(new List<int> { 0, 1 }.FirstAsOption().Is(0));
        int asked = 0;
        // The count part is always true and only records calls; the search stops at "b", the
        // second element. In the last check below, a null that matches still gives an absent
        // option.
        Assert.True(texts.FirstAsOption(text => asked++ >= 0 && text?[0] == 'b').Is("b"));
        Assert.Equal(2, asked);
        Assert.False(texts.FirstAsOption(text => text is null).HasValue);
    }

    /// <summary>
    /// Zero and false count as present, so they join; a single absent member makes the whole tuple
    /// absent, wherever it stands.
    /// </summary>
    [Fact]
    public void Joined_options_are_all_present_or_none_is()
    {
        Assert.True((0.ToOption(), false.ToOption()).Join().Is((0, false)));
        Assert.False((None, 1.ToOption()).Join().HasValue);
        Assert.False((1.ToOption(), "a".ToOption(), None).Join().HasValue);
        Assert.True((1.ToOption(), 2.ToOption(), 3.ToOption(), "d".ToOption()).Join().Is((1, 2, 3, "d")));
    }

    [Fact]
    public void Shuffling_reaches_every_order_equally_and_leaves_the_source()
    {
        using var world = new World { Random = new Random(5) };
        int[] source = [1, 2, 3];
        // Each shuffle is joined into a key such as "213". Six orders share 6000 shuffles, so
        // about 1000 each are expected, and 120 either way is roughly four standard deviations.
        var orders = Enumerable.Range(0, 6000).GroupBy(_ => string.Concat(source.Shuffle())).ToDictionary(g => g.Key, g => g.Count());
        Assert.Equal(6, orders.Count);
        Assert.All(orders.Values, count => Assert.InRange(count, 880, 1120));
        Assert.Equal([1, 2, 3], source);
    }

    /// <summary>Its zero value equals nothing, not even itself, as an identifier without text does.</summary>
    private readonly struct Moody(string name) : IEquatable<Moody>
    {
        private readonly string? name = name;

        public bool Equals(Moody other) => name is not null && name == other.name;

        public override bool Equals(object? other) => other is Moody moody && Equals(moody);

        public override int GetHashCode() => name?.GetHashCode() ?? 0;
    }
}
