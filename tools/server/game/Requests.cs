/*
 * Maps commands to typed answers and runs them under one lock. Subclasses register with On; Answer
 * then finds the entry by the key made of cmdVal and paramVal, decodes the body and calls it.
 * Leave takes the same lock, so a departure never overlaps an answer.
 */
using ProtoCmd;

namespace Server.game;

/// <summary>What a server answers to which command. Answers run one at a time, so they need no locks.</summary>
internal class Requests
{
    private readonly Dictionary<int, Action<GameConnection, byte[]>> answers = [];

    /// <summary>
    /// Subclasses take this for work that starts outside Answer.
    /// </summary>
    protected Lock OneAtATime { get; } = new();

    public void On<T>(Action<GameConnection, T> answer) where T : Message, new()
    {
        // An empty command is made only to read its two numbers.
        var command = new T();
        answers.Add(CommandFactory.GetCmdKey((int)command.cmdVal, (int)command.paramVal), (connection, body) => answer(connection, MessageCodec.Decode<T>(body)));
    }

    internal void Answer(GameConnection connection, ByteCmd cmd)
    {
        if (!answers.TryGetValue(CommandFactory.GetCmdKey((int)cmd.cmdVal, (int)cmd.paramVal), out var answer))
        {
            Console.WriteLine($"No answer to command {cmd.cmdVal}/{cmd.paramVal}");
            return;
        }
        try
        {
            // Decoding happens inside this call, so a damaged body is caught below and the handler
            // never starts.
            lock (OneAtATime) answer(connection, cmd.ReadBuffer());
        }
        catch (InvalidDataException error)
        {
            Console.WriteLine($"Command {cmd.cmdVal}/{cmd.paramVal} is damaged: {error.Message}");
        }
        catch (Exception error)
        {
            Console.WriteLine($"The answer to command {cmd.cmdVal}/{cmd.paramVal} failed: {error}");
        }
    }

    internal void Leave(GameConnection connection)
    {
        lock (OneAtATime) WhenLeft(connection);
    }

    /// <summary>
    /// Runs with the lock already held.
    /// </summary>
    protected virtual void WhenLeft(GameConnection connection)
    {
    }
}
