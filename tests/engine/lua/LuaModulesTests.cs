/*
 * Loads script and native modules into a Lua state and checks what scripts get from them, from
 * plain `require` up to message encoding and SQLite databases. Each test drives the fixture's
 * State, whose scripts come from the in-memory Reader, and compares the text that Run makes of a
 * chunk's results. Globals such as `db`, `all` and `path` live on in the State, so a later chunk
 * of the same test builds on what an earlier one left there.
 */
namespace Engine.Tests.lua;

[Collection("engine")]
public sealed class LuaModulesTests : LuaFixture
{
    [Fact]
    public void A_module_is_read_once_whatever_separates_its_parts()
    {
        // The global `loads` counts how often the body runs, and `...` holds the name that the
        // module is given. That name is "a.b" even though the first request says "a/b", while the
        // reader is asked for "a/b".
        Reader.Scripts["a/b"] = "loads = (loads or 0) + 1 return {name = ...}";
        State.Require("a/b");
        Assert.Equal("true a.b 1", Run("return require('a.b') == require('a/b'), require('a.b').name, loads"));
        // DoFile takes no notice of what is already loaded: the body runs a second time, so
        // `loads` becomes 2 and the reader's log gets its second entry.
        State.DoFile("a/b");
        Assert.Equal("2", Run("return loads"));
        Assert.Equal(["a/b", "a/b"], Reader.Read);
    }

    [Fact]
    public void Scripts_can_lie_in_a_package()
    {
        var path = Path.GetTempFileName();
        PackageWriter.Write(path, "main", "lua/lua.qpk", [new AssetEntry("fight/Battle", nameof(TextAsset), "return 'from a package'"u8.ToArray())]);
        // State is not handed this reader, so the test relies on a new LuaReader with a search
        // package being found by a state that already exists.
        using var reader = new LuaReader();
        reader.AddSearchPackage("lua", Package.Open(path)!);
        Assert.Equal("from a package", Run("return require('fight.Battle')"));
        File.Delete(path);
    }

    [Fact]
    public void A_missing_or_faulty_module_is_an_error_that_names_it()
    {
        Reader.Scripts["bad"] = "local = 1";
        Assert.Contains("module not found: no/such", Assert.Throws<LuaError>(() => State.Require("no.such")).Message);
        Assert.Contains("module not found: no/such", Assert.Throws<LuaError>(() => State.DoFile("no/such")).Message);
        Assert.StartsWith("bad.lua:1:", Assert.Throws<LuaError>(() => State.Require("bad")).Message);
        Assert.Equal("chunk:2: module not found: no/such", Assert.Throws<LuaError>(() => State.DoString("\nrequire 'no.such' late = 1")).Message);
    }

    [Fact]
    public void The_native_modules_are_globals_and_can_be_required()
    {
        string[] names = ["pb", "protobuf_c", "lpeg", "cjson", "cjson_safe", "bit", "socket.core", "lsqlite3"];
        foreach (var name in names)
        {
            // The return value counts the results left on the stack, one table for each module.
            // They are not popped here, which is why Top equals the number of names after the loop
            // and is then set back to 0.
            Assert.Equal(1, State.OpenModule(name));
            Assert.Equal("true true", Run($"return type({name}) == 'table', require('{name}') == {name}"));
        }
        Assert.Equal(names.Length, State.Top);
        State.Top = 0;
        // `lpeg.match` gives the position after the match, so two letters "a" lead to 3. For
        // `bit.band`, 110 and 011 share only 010, which is 2. The `cjson.safe` decoder answers
        // broken text with nil where an error would end the chunk.
        Assert.Equal("true [1,2] 2 true", Run("""
            return lpeg.match(lpeg.P"a"^1, "aab") == 3, cjson.encode({1, 2}), bit.band(6, 3), require("cjson.safe").decode("{") == nil
            """));
        Assert.Throws<LuaError>(() => State.OpenModule("nosuchmodule"));

        // The function runs only when a script requires the name, and the one value it leaves on
        // the stack becomes the module. It is therefore the very table that `socket.core` names.
        State.Preload("late.module", state => state.OpenModule("socket.core"));
        Assert.Equal("true", Run("return require('late.module') == socket.core"));
    }

    [Fact]
    public void Messages_are_encoded_by_what_the_client_registers()
    {
        // Both delegates are static and outlive this State, so they are set back to null before
        // the last check. The number arrives as a boxed double and must be unboxed as one before
        // it is narrowed to a byte. Login = 7 becomes the bytes 0 and 7, hence the length 2 and
        // the second byte 7; the decoder reports 3 for a text with a zero byte inside.
        LuaMessages.Encode = (type, values) => [0, (byte)(double)values[type]!];
        LuaMessages.Decode = (type, bytes, values) => values.NewTable(type)[1] = bytes.Length;
        State.OpenModule("pb");
        Assert.Equal("2 7 3", Run("local b = pb.encode('Login', {Login = 7}) return #b, b:byte(2), pb.decode('Login', 'x\\0y').Login[1]"));
        (LuaMessages.Encode, LuaMessages.Decode) = (null, null);
        Assert.Contains("No message types", Assert.Throws<LuaError>(() => State.DoString("pb.encode('Login', {})")).Message);
    }

    [Fact]
    public void Scripts_read_and_write_databases_that_close_with_them()
    {
        var path = Folders.Data + "/heroes.db";
        State.OpenModule("lsqlite3");
        State.Set("path", path);
        // The third parameter is left out of the bound table and becomes null, so `sizes[2]` is
        // nil. The two inserts make `total_changes` 2, the second step finds no further row and
        // gives 101, SQLite's code for done, and 4 is the number of columns. The blob keeps its
        // zero byte.
        Assert.Equal("0 2 ann;bob; 1.5 nil 2 101 4 x\0y", Run("""
            db = lsqlite3.open(path)
            local code = db:exec("create table t (id integer, name text, size real, data blob); insert into t values (1, 'ann', 1.5, null)")
            local insert = db:prepare("insert into t values (?, $name, ?, ?)")
            insert:bind_names({2, name = "bob", [4] = "x\0y"})
            insert:step()
            insert:finalize()
            local names, count = "", 0
            for row in db:nrows("select * from t order by id") do names, count = names .. row.name .. ";", count + 1 end
            local sizes = {}
            for id, size in db:urows("select id, size from t") do sizes[id] = size end
            local rows
            db:exec("select * from t", function(data, columns, values, names) rows = columns return 0 end)
            local all = db:prepare("select data from t where id = ?")
            all:bind_values(2)
            all:step()
            local data = all:get_value(0)
            return code, count, names, sizes[1], sizes[2], db:total_changes(), all:step(), rows, data
            """));
        Assert.Contains("no such table", Assert.Throws<LuaError>(() => State.DoString("for row in db:nrows('select * from missing') do end")).Message);
        Assert.Equal("nil 14 unable to open database file", Run("return lsqlite3.open('no/such/folder/x')"));

        // What the script had begun is given up, and nothing holds the file.
        State.DoString("db:exec('begin exclusive; delete from t')");
        State.Dispose();
        using var state = new LuaState(Reader);
        state.OpenModule("lsqlite3");
        state.Set("path", path);
        Assert.Equal([2.0], state.DoString("for n in lsqlite3.open(path):urows('select count(*) from t') do return n end"));
        File.Delete(path);
    }

    /// <summary>SQLite itself would end the whole process.</summary>
    [Theory]
    [InlineData("db:close() db:changes()", "the database is closed")]
    [InlineData("for row in db:nrows('select a from t') do db:close() end", "the database is closed")]
    [InlineData("all:finalize() all:get_name(0)", "the statement is finalized")]
    public void A_script_that_uses_what_it_has_closed_is_told_so(string script, string problem)
    {
        State.OpenModule("lsqlite3");
        State.DoString("db = lsqlite3.open_memory() db:exec('create table t(a); insert into t values(1), (2)') all = db:prepare('select a from t')");
        Assert.Contains(problem, Assert.Throws<LuaError>(() => State.DoString(script)).Message);
        // The first two scripts close the database and the third only finalizes the statement, so
        // the `and` is false in every case. Asking `isopen` of a closed object must not raise an
        // error.
        Assert.Equal("false", Run("return db:isopen() and all:isopen()"));
    }

    [Theory]
    [InlineData("pcall(function() db:exec('select a from t', function() error('enough') end) end)")]
    [InlineData("for row in db:nrows('select a from t') do break end")]
    [InlineData("db:prepare('select a from t'):step()")]
    [InlineData("db:prepare('')")]
    public void What_a_script_leaves_half_read_locks_no_table(string script)
    {
        State.OpenModule("lsqlite3");
        State.DoString("db = lsqlite3.open_memory() db:exec('create table t(a); insert into t values(1), (2)')");
        State.DoString(script);
        // A loop left by `break` or a statement that is never finalized keeps its read open until
        // the garbage collector takes it. SQLite refuses to drop a table that is still being read,
        // so the 0 below proves the release.
        State.Collect();
        Assert.Equal("0", Run("return db:exec('drop table t')"));
    }
}
