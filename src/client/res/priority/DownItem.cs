namespace zub.res;

public sealed partial class ResDownloader
{
    /// <summary>A file that somebody waits for. Once it is done without an error, it lies in the persistent folder.</summary>
    public sealed class DownItem(VerData verData, int priority)
    {
        private volatile bool done;

        public VerData verData { get; } = verData;

        public int priority { get; } = priority;

        public bool isDone => done;

        public bool isError { get; private set; }

        /// <summary>Whoever sees that it is done sees the result as well.</summary>
        internal void End(bool success)
        {
            isError = !success;
            done = true;
        }
    }
}
