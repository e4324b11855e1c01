using Microsoft.Data.Sqlite;

namespace Brindlex.Data;

/// <summary>Runs every statement of the open database, in the order given, on a thread of its own.</summary>
sealed class DatabaseWorker
{
    readonly DatabaseSession session;
    readonly Thread thread;
    readonly Lock gate = new();
    readonly AutoResetEvent present = new(false);
    List<Work> waiting = [];
    bool closing;
    int failuresSeen;

    /// <summary>Without a statement it asks for a commit.</summary>
    readonly record struct Work(Statement? Statement, Answer? Answer);

    sealed class Answer
    {
        public readonly ManualResetEventSlim Ready = new(false);
        public Rows? Rows;
        public Exception? Error;
    }

    /// <param name="report">Hears of failed writes and whether they undo a transaction, on the worker's thread.</param>
    public DatabaseWorker(SqliteConnection connection, Action<Statement, Exception, bool> report)
    {
        session = new DatabaseSession(connection, report);
        thread = new Thread(Run) { Name = "Database", IsBackground = true };
        thread.Start();
    }

    public void Write(Statement statement) => Add(new Work(statement, null));

    /// <summary>Waits for the rows, and so for everything queued before.</summary>
    public Rows Read(Statement statement)
    {
        var answer = new Answer();
        Add(new Work(statement, answer));
        answer.Ready.Wait();
        return answer.Rows
            ?? throw new DatabaseReadException($"{answer.Error!.Message} in the query '{statement.Sql}'", answer.Error);
    }

    /// <summary>Tells whether every write since the last flush has succeeded.</summary>
    public bool Flush()
    {
        var answer = new Answer();
        Add(new Work(null, answer));
        answer.Ready.Wait();
        var before = failuresSeen;
        return (failuresSeen = session.Failures) == before;
    }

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
        if (work.Answer is not { } answer)
        {
            session.Write(work.Statement!);
            return;
        }
        try
        {
            if (work.Statement == null)
                session.EndBatch();
            else
                answer.Rows = session.Read(work.Statement);
        }
        catch (Exception error)
        {
            answer.Error = error;
        }
        answer.Ready.Set();
    }
}
