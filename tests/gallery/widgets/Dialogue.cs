/*
 * Puts five texts below each other, each with its own way of appearing, and lets clicks drive
 * them. Put makes the title, frame and text of a row, and Wire joins the text to its start and its
 * shortcut. The first row uses DialogueText itself, the next three a TypewriterEffect on a plain
 * text, and the last a MeshTypeWriteEffect.
 */
using uiext;

namespace Gallery;

/// <summary>Four ways in which a text comes letter by letter. A click on one shows the rest; the next one begins it anew.</summary>
internal static class Dialogue
{
    private const string Spoken = "守灯人，<speed=30>海上起雾了，快看！<pause=1000>那是……<textshake=1000><color=#FF6B5E>一艘没有灯的船</color></textshake>。<speed=15> Nobody has seen it since <b>the great storm</b>.";
    private const string Written = "灯塔的<color=#FFC857>第一盏灯</color>亮了，<b><i>the first <color=#4ECDC4>light</color></i></b> of the year #";

    [GalleryScene("dialogue")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        var dialogue = Put<DialogueText>(canvas, 0, "speed, pause, shake");
        Wire(dialogue, () => !dialogue.isComplete, dialogue.QuickShow, () => dialogue.WordByWord(Spoken));

        for (var i = 1; i < 4; i++)
        {
            // Row 0 is made above, so the empty title only fills its place in the array. Of these
            // three, only row 2 gets a fade time, and row 3 starts with DoFade instead of
            // WordByWord.
            var typewriter = Put<UiText>(canvas, i, new[] { "", "letter by letter", "each letter fades in", "all fades in" }[i]).Object.Add<TypewriterEffect>();
            (typewriter.delayOnSpace, typewriter.keepFullDimensions, typewriter.fadeInTime) = (0, true, i == 2 ? 0.5f : 0);
            Wire(typewriter, () => !typewriter.isComplete, typewriter.QuickShow, i == 3 ? () => typewriter.DoFade(Written) : () => typewriter.WordByWord(Written));
        }

        var mesh = Put<UiText>(canvas, 4, "hidden letters").Object.Add<MeshTypeWriteEffect>();
        Wire(mesh, () => !mesh.isComplete, mesh.QuickShow, () => mesh.DoText(Written, 4));
    }

    private static T Put<T>(Transform canvas, int row, string title) where T : UiText
    {
        // Rows are 255 apart, from 30 down to 1050. A row takes 36 for the title and 190 for the
        // frame, which leaves 29 before the next.
        var y = 30 + 255 * row;
        Panel.PutText(canvas, title, 40, y, 670, 36, 22).Color = Shapes.Gold;
        Panel.PutImage(canvas, Panel.Frame, 30, y + 36, 690, 190, ImageKind.Sliced).TakesPointer = false;
        var text = Panel.Put<T>(canvas, 55, y + 56, 640, 150);
        (text.Size, text.Color) = (32, Shapes.Warm);
        return text;
    }

    private static void Wire(Component part, Func<bool> isBusy, Action end, Action begin)
    {
        // The state is asked anew at each click: a text still under way is ended, a complete one
        // begins again. The first run starts at once, without a click.
        part.Object.Add<ClickListener>().onClick = (_, _) => (isBusy() ? end : begin)();
        begin();
    }
}
