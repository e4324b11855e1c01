using System.Threading.Tasks;

namespace Brindlex.Data;

/// <summary>Runs every statement of one connection, in the order given, on a thread of its own.</summary>
sealed class DatabaseWorker
{
    readonly DatabaseSession session;
    readonly Thread thread;
    readonly Lock gate = new();
    readonly AutoResetEvent present = new(false);
    List<Work> waiting = [];
    bool closing;
    int failuresSeen;

    /// <summary>A write, or a call whose caller wants an answer.</summary>
    readonly record struct Work(Statement? Write, Task? After = null, Action? Call = null);

    public DatabaseWorker(DatabaseSession session)
    {
        this.session = session;
        thread = new Thread(Run) { Name = "Database", IsBackground = true };
        thread.Start();
    }

    /// <summary>Some write has failed since it was opened.</summary>
    public bool HasFailed => session.Failures > 0;

    public void Write(Statement statement, Task? after = null) => Add(new Work(statement, after));

    /// <summary>Waits for the rows, and so for everything queued before.</summary>
    public Rows Read(Statement statement)
    {
        try
        {
            return Ask(() => session.Read(statement)).GetAwaiter().GetResult();
        }
        catch (Exception error)
        {
            throw new DatabaseReadException($"{error.Message} in the query '{statement.Sql}'", error);
        }
    }

    /// <summary>Ends after a commit, and tells whether every write since the last flush has succeeded.</summary>
    public Task<bool> Commit() => Ask(CommitNow);

    /// <summary>Waits for a <see cref="Commit"/>. The failures that it tells of are not told again.</summary>
    public bool Flush() =>
        Ask(() =>
        {
            var stored = CommitNow();
            failuresSeen = session.Failures;
            session.ResumeAfterFault();
            return stored;
        }).Result;

    /// <summary>Returns once everything queued so far is on the disk.</summary>
    public void Close()
    {
        lock (gate)
            closing = true;
        present.Set();
        thread.Join();
    }

    void Add(Work work)
    {
        bool idle;
        lock (gate)
        {
            idle = waiting.Count == 0;
            waiting.Add(work);
        }
        if (idle)
            present.Set();
    }

    void Run()
    {
        List<Work> taken = [];
        while (true)
        {
            bool last;
            lock (gate)
            {
                (waiting, taken) = (taken, waiting);
                last = closing;
            }
            foreach (var work in taken)
                Do(work);
            if (taken.Count > 0)
                session.EndBatch();
            else if (last)
                break;
            else
                present.WaitOne();
            taken.Clear();
        }
        session.Close();
    }

    void Do(Work work)
    {
        work.After?.Wait();
        if (work.Write != null)
            session.Write(work.Write);
        else
            work.Call!();
    }

    bool CommitNow()
    {
        session.EndBatch();
        return session.Failures == failuresSeen;
    }

    Task<T> Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Add(new Work(null, Call: Answer));
        return answer.Task;

        void Answer()
        {
            try
            {
                answer.SetResult(question());
            }
            catch (Exception error)
            {
                answer.SetException(error);
            }
        }
    }
}
