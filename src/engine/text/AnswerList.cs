using System.Numerics;

namespace Engine;

/// <summary>Remembers the sizes that were asked for last: one layout pass asks for the same few again and again.</summary>
internal sealed class AnswerList
{
    private const int Capacity = 4;

    private readonly (string? Text, TextSettings Settings, Vector2 Size)[] answers = new (string?, TextSettings, Vector2)[Capacity];
    private int oldest;

    public Vector2? Find(string text, in TextSettings settings)
    {
        foreach (ref readonly var answer in answers.AsSpan())
        {
            if (answer.Text == text && answer.Settings == settings) return answer.Size;
        }
        return null;
    }

    public void Add(string text, in TextSettings settings, Vector2 size)
    {
        answers[oldest] = (text, settings, size);
        oldest = (oldest + 1) % Capacity;
    }
}
