namespace Grimlet.Engine.Tests;

public class TextTests
{
    [Theory]
    [InlineData("Go", "size: [300, 50]", 1, false, false)]
    [InlineData("one two three four five six", "width: 300", 2, false, false)]
    [InlineData("one two three four five six", "size: [300, 40]", 1, true, false)]
    [InlineData("one two three four five six", "width: 300, wrap: false", 1, true, false)]
    [InlineData("Unbreakable-long-word", "width: 300", 1, true, false)]
    [InlineData("one\\ntwo\\n\\nfour", "width: 300", 4, false, false)]
    [InlineData("怪物正在逼近守住我们的营地", "width: 300", 2, false, false)]
    [InlineData("動画なしで報酬をすぐ獲得。", "width: 256", 3, false, false)]
    [InlineData("テープ貼付完了", "width: 130", 2, true, false)]
    [InlineData("one two three four five six seven", "size: [100, 30]", 4, true, true)]
    public void A_text_wraps_then_shrinks_and_only_then_overflows(string value, string keys, int lines, bool shrunk, bool overflows)
    {
        using var scene = new UiScene($"children: [{{ name: A, fontSize: 36, text: \"{value}\", {keys} }}]");
        var text = scene.Get<Text>("A");
        Assert.Equal((lines, shrunk, overflows), (text.LineCount, text.ShownSize < 36, text.Overflows));
    }

    [Theory]
    [InlineData("center")]
    [InlineData("left")]
    public void A_text_leaves_no_word_alone_on_its_last_line(string align)
    {
        const string Half = "word word word";
        using var scene = new UiScene(
            $"children: [{{ name: Half, fontSize: 36, text: {Half} }}, "
            + $"{{ name: Whole, fontSize: 36, width: 500, align: {align}, text: {Half} {Half} }}]");
        var whole = scene.Get<Text>("Whole");
        Assert.Equal((2, scene.Get<Text>("Half").Extent.X), (whole.LineCount, whole.Extent.X));
    }

    [Theory]
    [InlineData("敵に忍び寄り、なぎ払いと回転で刈る。", "なぎ払いと回転で刈る。")]
    [InlineData("怪物正在逼近，快来守住我们的营地", "快来守住我们的营地")]
    [InlineData("敵に忍び寄り、なぎ払いと回転で刈ってなぎ払う。", "敵に忍び寄り、なぎ払いと")]
    [InlineData("はい、敵を待つ間に回転で刈る。", "間に回転で刈る。")]
    public void A_line_ends_at_a_pause_unless_that_takes_a_further_line_or_leaves_it_short(string value, string longestLine)
    {
        using var scene = new UiScene(
            $"children: [{{ name: Whole, fontSize: 36, width: 470, text: {value} }}, {{ name: Longest, fontSize: 36, text: {longestLine} }}]");
        var whole = scene.Get<Text>("Whole");
        Assert.Equal((2, scene.Get<Text>("Longest").Extent.X), (whole.LineCount, whole.Extent.X));
    }

    [Theory]
    [InlineData('营', '地', true)]
    [InlineData('地', '。', false)]
    [InlineData('「', '地', false)]
    [InlineData('괴', '물', false)]
    [InlineData('-', '5', false)]
    [InlineData('ク', 'リ', false)]
    [InlineData('青', 'チ', false)]
    [InlineData('ル', '上', false)]
    [InlineData('ー', 'ル', false)]
    [InlineData('・', 'ル', true)]
    [InlineData('を', 'セ', true)]
    [InlineData('5', '体', false)]
    [InlineData('を', '5', true)]
    [InlineData('届', 'き', false)]
    [InlineData('ル', 'が', false)]
    [InlineData('。', 'も', true)]
    [InlineData('～', '4', false)]
    [InlineData('お', '茶', false)]
    [InlineData('第', '1', false)]
    [InlineData('ジ', '3', false)]
    [InlineData('計', '2', false)]
    [InlineData('ク', 'S', false)]
    [InlineData('の', 'ゲ', false, 'こ')]
    [InlineData('の', '宝', true, 'ム')]
    public void Lines_break_between_ideographs_but_not_within_words_or_around_punctuation(char before, char after, bool breaks, char earlier = ' ') =>
        Assert.Equal(breaks, LineBreaks.Between(before, after, earlier: earlier));

    [Fact]
    public void Letters_can_be_looked_up_from_many_threads_at_once()
    {
        var font = Font.Of("Lato", "Noto Sans CJK SC", "a family of its own");
        Parallel.For(0, 64, worker =>
        {
            for (int letter = 0; letter < 3000; letter++)
                Assert.False(font.GetGlyph(0x4E00 + (letter + worker * 400) % 3000, FontWeight.Bold).IsMissing);
        });
    }

    [Fact]
    public void Texts_of_all_sizes_share_a_draw_call_and_a_new_letter_marks_the_rows_that_it_was_painted_on()
    {
        string texts = string.Join(", ", Enumerable.Range(20, 60).Select(size => $"{{ fontSize: {size}, text: Sphinx of black quartz }}"));
        using var scene = new UiScene($"{{ size: fill, children: [{texts}, {{ name: Last, text: ' ' }}] }}");

        // A page may have been all but full before.
        var before = scene.Draw().Ui.Batches;
        Assert.InRange(before.Length, 1, 2);
        before[^1].Paint.Bitmap!.TakeChangedRows();

        var text = scene.Get<Text>("Last");
        text.FontSize = 101;
        text.Value = "W";
        scene.Finish();
        var ui = scene.Draw().Ui;
        var page = ui.Batches[^1].Paint.Bitmap!;
        var (first, end) = page.TakeChangedRows();
        float[] rows = [.. ui.Vertices[^4..].ToArray().Select(vertex => vertex.Uv.Y * page.Height)];
        Assert.Equal((rows.Min(), rows.Max()), (first, end));
        Assert.Contains((byte)255, page.Pixels[(first * page.BytesPerRow)..(end * page.BytesPerRow)]);
    }

    [Fact]
    public void Tags_colour_letters_and_take_no_room_while_unknown_ones_show()
    {
        using var scene = new UiScene("text: ab");
        var text = scene.Root.Require<Text>();
        float plain = text.Rect.Size.X;
        text.Value = "a<color=#ff0000>b</color>";
        Assert.Equal(plain, text.Rect.Size.X);
        Assert.Equal([text.Color, new Color32(255, 0, 0)], scene.Draw().Ui.Vertices.ToArray().Select(vertex => vertex.Color).Distinct());

        text.Value = "<a> 1<2";
        Assert.Equal(6, scene.Draw().Ui.QuadCount);
    }

    [Fact]
    public void Tips_follow_the_language_also_in_hidden_copies_but_not_once_code_has_written_over_them()
    {
        using var scene = new UiScene("children: [{ name: A, tip: 7, active: false }, { name: B, tip: 7 }]");
        scene.Ui.TextSource = new Tips("short");
        var copy = scene["A"].Clone(scene.Root).Require<Text>();
        float width = copy.Rect.Size.X;
        scene.Get<Text>("B").Value = "12";

        scene.Ui.TextSource = new Tips("much longer");
        Assert.Equal(("much longer 7", "12"), (copy.Value, scene.Get<Text>("B").Value));
        Assert.True(copy.Rect.Size.X > width);
    }

    [Theory]
    [InlineData("{ text: far too long for this, size: 30 }", "overflows")]
    [InlineData("{ text: \"\\U0010FFFD\" }", "no font")]
    [InlineData("{ text: too small to read, fontSize: 15 }", "letters of only 15")]
    [InlineData("{ text: half of this, at: [540, 0] }", "runs off")]
    [InlineData("{ use: Kit/Button, at: [700, 0] }", "off screen")]
    [InlineData("{ use: Kit/Button }, { name: Lid, size: 600, touch: true }", "covered by Canvas/Test/Lid")]
    [InlineData("{ use: Kit/Row, width: 100, children: [{ size: 200 }] }", "sticks out")]
    public void The_audit_names_what_is_broken(string children, string fault)
    {
        using var scene = new UiScene($"size: fill\nchildren: [{children}]");
        Assert.Contains(fault, Assert.Single(UiAudit.Inspect(scene.Root)));
    }

    private sealed class Tips(string words) : ITextSource
    {
        public Font Font => Font.Default;

        public string GetTip(int id) => $"{words} {id}";
    }
}
