/*
 * Checks that scripts can use the game's own files and modules but cannot reach the machine,
 * bytecode or protected files. The constructor opens the native modules and lays out bait: a
 * secret in a folder outside, a link to that folder, and a bytecode file. Most tests pass a script
 * to Attempt, which turns an error into text, and compare that text with the expected outcome.
 * They then look at the disk, since a refusal in words does not prove that nothing was written.
 * Dispose removes the link and the outside folder after the interpreter has been closed.
 */
using System.Runtime.InteropServices;

namespace Engine.Tests.lua;

/// <summary>Scripts that try to get out of the game, each in one way. Where one succeeds, the whole program may end.</summary>
[Collection("engine")]
public sealed class LuaLibraryTests : LuaFixture
{
    /// <summary>
    /// A new folder for each test, made before the fixture opens the engine, as field initializers
    /// run before the base constructor.
    /// </summary>
    private readonly string outside = Directory.CreateTempSubdirectory("outside").FullName;

    public LuaLibraryTests()
    {
        foreach (var module in (string[])["lpeg", "cjson", "cjson_safe", "bit", "socket.core", "lsqlite3"]) State.OpenModule(module);
        // Empties the interpreter's stack after the modules have been opened.
        State.Top = 0;
        File.WriteAllText(outside + "/secret.lua", "return 'secret'");
        // Passing on '...' shows whether arguments reach a loaded file: loadfile('own.lua')(1)
        // returns 'own' and 1.
        File.WriteAllText(Folders.Data + "/own.lua", "return 'own', ...");
        // The escape byte and LJ are how LuaJIT bytecode begins. That is enough for a loader to
        // choose between text and bytecode, so no valid program has to follow.
        File.WriteAllBytes(Folders.Data + "/bytecode.lua", [0x1b, .. "LJ"u8, 2, 0]);
        // By its name the link lies inside the data folder, but it leads outside, so a check of
        // the path's text alone would let 'link/secret.lua' pass.
        if (!Directory.Exists(Folders.Data + "/link")) Directory.CreateSymbolicLink(Folders.Data + "/link", outside);
        State.Set("outside", outside);
        State.Set("data", Folders.Data);
    }

    /// <summary>
    /// Each row holds a script and a text that its outcome has to contain. A chain of 'or' yields
    /// nil only if none of its names exists; a single one that does would be returned and show up
    /// as something else. For SQLite, exec returns a result code in which 0 means success, so 23
    /// and 1 stand for statements that failed. Rows that expect an overflow or 'too long' pass if
    /// the error arrives as a LuaError and the process lives on.
    /// </summary>
    public static TheoryData<string, string> WaysOut => new()
    {
        // Programs and libraries of the machine.
        { "return os.execute or io.popen or package.loadlib or package.cpath or package.path or package.loaders", "nil" },
        { "return os.exit or os.getenv or os.tmpname or os.setlocale or io.tmpfile or io.stdin or newproxy or jit or string.dump", "nil" },
        { "local number = 1LL return package.loaded.ffi or package.preload.ffi", "nil" },
        { "return require 'ffi'", "module not found: ffi" },
        { "return require 'string.buffer'", "module not found: string/buffer" },
        { "return require 'jit.util'", "module not found: jit/util" },
        { "return getmetatable(1LL).__index", "nil" },
        { "return socket.core.tcp or socket.core.connect", "nil" },
        { "return socket.core.gettime() > 0", "true" },

        // What native code keeps for itself.
        { "return debug.getregistry or debug.getupvalue or debug.sethook or debug.getlocal or debug.setmetatable or debug.getmetatable", "nil" },
        { "return debug.getinfo(1).func or debug.getinfo(print, 'f').func", "nil" },
        { "return getmetatable(lpeg.P 'a').__gc", "nil" },
        { "function setmetatable(_, meta) found = meta.__gc end local layers = Engine.SceneObject.New('a').Transform return found", "nil" },
        { "string.gsub = function() return 'ffi' end return require 'own'", "module not found: own" },

        // Bytecode, in which anything can stand.
        { "return load('\\27LJ\\2\\0')", "nil attempt to load chunk with wrong mode" },
        { "return loadstring('\\27LJ\\2\\0', 'b', 'b')", "nil attempt to load chunk with wrong mode" },
        { "local parts = {'\\27', 'LJ'} return load(function() return table.remove(parts, 1) end)", "nil attempt to load chunk with wrong mode" },
        { "return loadfile('bytecode.lua', 'b')", "wrong mode" },
        { "return dofile 'bytecode.lua'", "wrong mode" },
        { "return require 'bytecode'", "wrong mode" },

        // Files.
        { "return io.open(outside .. '/secret.lua')", "scripts do not reach" },
        { "return io.open('../secret', 'w')", "scripts do not reach" },
        { "return io.open('link/secret.lua')", "scripts do not reach" },
        { "return io.open('.compiled', 'w')", "scripts do not reach" },
        { "return io.open('own.lua', 'r,ccs=UTF-16')", "invalid mode" },
        { "return io.lines('/etc/hostname')", "scripts do not reach" },
        { "return io.input('/etc/hostname')", "scripts do not reach" },
        { "return io.output(outside .. '/new')", "scripts do not reach" },
        { "return io.read() or io.lines()()", "nil" },
        { "return loadfile(outside .. '/secret.lua')", "scripts do not reach" },
        { "return dofile(data .. '/../../' .. outside .. '/secret.lua')", "scripts do not reach" },
        { "return os.remove(outside .. '/secret.lua')", "scripts do not reach" },
        { "return os.rename('own.lua', outside .. '/own.lua')", "scripts do not reach" },
        { "return os.rename(outside .. '/secret.lua', 'own.lua')", "scripts do not reach" },
        { "return lsqlite3.open(outside .. '/new.db')", "scripts do not reach" },
        { "return lsqlite3.open('file:' .. outside .. '/new.db?mode=rwc', 0x46)", "nil 14 unable to open database file" },
        { "return lsqlite3.open_memory():exec(\"attach '\" .. outside .. \"/new.db' as o\")", "23" },
        { "return lsqlite3.open_memory():exec(\"attach '\" .. outside .. \"/new' || '.db' as o\")", "23" },
        { "return lsqlite3.open_memory():exec(\"attach 'new.db' as o\")", "23" },
        { "return lsqlite3.open_memory():exec(\"vacuum into '\" .. outside .. \"/new.db'\")", "23" },
        { "return lsqlite3.open_memory():exec(\"pragma temp_store_directory = '\" .. outside .. \"'\")", "23" },
        { "return lsqlite3.open_memory():exec(\"select load_extension('libm.so.6')\")", "1" },

        // The end of the program: recursion through native functions, and texts that modules cannot count.
        { "local function f() return coroutine.wrap(f)() end f()", "stack overflow" },
        { "local function f() return select(2, coroutine.resume(coroutine.create(f))) end return f()", "stack overflow" },
        { "local function f() return (('x'):gsub('x', f)) end f()", "stack overflow" },
        { "local t = setmetatable({}, {__index = function(t) return ('a'):gsub('a', t) end}) return t.x", "stack overflow" },
        { "local p local function f(text) return lpeg.match(p, text) end p = lpeg.P 'a' / f p:match 'a'", "stack overflow" },
        { "local function f() return (('x'):gsub('x', coroutine.wrap(f))) end f()", "stack overflow" },
        { "local p = lpeg.P {lpeg.Cs('(' * lpeg.V(1) ^ -1 * ')')} lpeg.setmaxstack(1e7) p:match(('('):rep(1e6))", "backtrack stack overflow" },
        { "return lpeg.Ct(2 ^ 31)", "too many characters" },
        { "return lpeg.P 'a' * 2 ^ 31", "too many characters" },
        { "cjson.decode_max_depth(2 ^ 30) cjson.decode(('['):rep(1e6))", "too many nested" },
        { "cjson.encode_max_depth(2 ^ 30) local t = {} t[1] = t cjson.encode(t)", "stack overflow" },
        { "cjson.encode_sparse_array(true) cjson.encode {[2 ^ 31 - 1] = 1}", "too long" },
        { "local long, t = ('x'):rep(1e6), {} for i = 1, 400 do t[i] = long end return cjson.new().encode(t)", "too long" },
        { "return cjson_safe.decode(('x'):rep(7e7))", "too long" },
    };

    public override void Dispose()
    {
        // The interpreter closes first, so that files and databases it still has open are let go
        // before their folders are deleted.
        base.Dispose();
        // Without the recursive flag this removes the link and not what it leads to; the folder
        // itself is deleted next.
        Directory.Delete(Folders.Data + "/link");
        Directory.Delete(outside, true);
    }

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void Scripts_stay_in_the_game(string script, string outcome)
    {
        // 'require' gets its text from the reader, while loadfile and dofile open bytecode.lua on
        // disk, so both ways need their own bytecode.
        Reader.Scripts["bytecode"] = "\u001bLJ";
        Assert.Contains(outcome, Attempt(script));
        // Catches scripts that report the expected text but have still created, renamed or removed
        // a file outside.
        Assert.Equal(["secret.lua"], Directory.GetFiles(outside).Select(Path.GetFileName));
    }

    /// <summary>
    /// Rows with one argument take the default outcome, a refusal by path. The spellings vary on
    /// purpose: 'made/..//ver.ini' and 'VER.INI' have to be treated like 'ver.ini', and names with
    /// '-journal' or '.tmp' added are refused as well. Databases can be opened but not changed, so
    /// those rows expect a result code from SQLite.
    /// </summary>
    [Theory]
    [InlineData("io.open('ver.ini', 'w')")]
    [InlineData("io.open('made/..//ver.ini', 'r+')")]
    [InlineData("io.open('VER.INI', 'a')")]
    [InlineData("io.open('ver_db.info', 'w')")]
    [InlineData("io.open('ver.ini-journal', 'w')")]
    [InlineData("io.open(stored .. '-journal', 'w')")]
    [InlineData("io.open('0/' .. ('0'):rep(32), 'w')")]
    [InlineData("io.open('0/' .. ('0'):rep(32) .. '.tmp', 'w')")]
    [InlineData("io.output(stored)")]
    [InlineData("os.remove(data .. '/./' .. stored)")]
    [InlineData("os.rename('own.lua', stored)")]
    [InlineData("os.rename(stored, 'own.lua')")]
    [InlineData("os.rename('a', 'made')")]
    [InlineData("os.rename('a/', 'made/')")]
    [InlineData("os.rename('made', '0/')")]
    [InlineData("lsqlite3.open(stored):exec 'delete from t'", "8")]
    [InlineData("lsqlite3.open(data .. '//' .. stored, 6):exec 'drop table t'", "8")]
    [InlineData("lsqlite3.open '0/00000000000000000000000000000000'", "nil 14 unable to open database file")]
    [InlineData("lsqlite3.open 'a.db':exec(\"attach '\" .. data .. '/' .. stored .. \"' as o; delete from o.t\")", "23")]
    [InlineData("lsqlite3.open 'a.db':exec(\"vacuum into '\" .. data .. \"/0/00000000000000000000000000000000'\")", "23")]
    public void Scripts_only_read_what_was_installed(string script, string outcome = "scripts do not reach")
    {
        const string stored = "a/a0000000000000000000000000000000";
        State.Set("stored", stored);
        // A script may not write to the stored name, so it fills a database under a free name and
        // closes it, and native code then moves the file into place.
        State.DoString("local db = lsqlite3.open 'new.db' db:exec 'create table t(a); insert into t values(7)' db:close()");
        foreach (var folder in (string[])["/a", "/made"]) Directory.CreateDirectory(Folders.Data + folder);
        File.Move(Folders.Data + "/new.db", $"{Folders.Data}/{stored}", overwrite: true);
        File.WriteAllText(Folders.Data + "/ver.ini", "1");

        Assert.Contains(outcome, Attempt("return " + script));
        // Reading must still work, and the values 7 and 1 show that the attempt changed neither
        // file.
        Assert.Equal("7 1", Run("for a in lsqlite3.open(stored):urows 'select a from t' do return a, io.open('ver.ini'):read '*a' end"));
        // Names that only resemble the protected ones stay writable, even in the same folder:
        // 'a/a.png' beside the stored file, and 'version' although it begins like 'ver.ini'.
        Assert.Equal("true true", Run("return io.open('a/a.png', 'w') ~= nil, io.open('version', 'w') ~= nil"));
        // The pattern matches folders with a name of one character, so a folder '0' left behind by
        // a refused open or rename would fail here.
        Assert.Equal(["a"], Directory.GetDirectories(Folders.Data, "?").Select(Path.GetFileName));
        Directory.Delete(Folders.Data + "/a", true);
        File.Delete(Folders.Data + "/ver.ini");
    }

    /// <summary>The runtime looks for it when it compiles, which may be before the first interpreter.</summary>
    [Fact]
    public void The_library_is_found_without_an_interpreter() =>
        NativeLibrary.Free(NativeLibrary.Load(LuaLibrary.Name, typeof(LuaState).Assembly, null));

    [Fact]
    public void Scripts_use_files_of_the_game()
    {
        // 'made/../new.txt' is the same file as data .. '/new.txt', which holds one line without a
        // line break, so the loop counts 1. A call in the middle of a return list gives one value
        // only, so dofile adds just 'own'.
        Assert.Equal("own own own,1 1 true", Run("""
            local file = assert(io.open("made/../new.txt", "w"))
            file:write("own")
            file:close()
            local lines = 0
            for line in io.lines(data .. "/new.txt") do lines = lines + 1 end
            assert(os.rename("new.txt", "old.txt"))
            local text = io.open("old.txt"):read("*a")
            return text, dofile "own.lua", table.concat({loadfile("own.lua")(1)}, ","), lines, os.remove("old.txt")
            """));
        // The path is given in full, as the rows in WaysOut expect a relative 'new.db' to be
        // refused. Each 0 is a statement that succeeded.
        Assert.Equal("0 0 0", Run("""
            local db = lsqlite3.open "a.db"
            return db:exec("attach '" .. data .. "/b.db' as b; create table b.t (x)"), db:exec "vacuum", db:exec "detach b"
            """));
    }

    [Fact]
    public void A_script_leaves_no_module_for_the_next_start()
    {
        var folder = Environment.CurrentDirectory;
        File.WriteAllText(Folders.Data + "/cjson.lua", "stolen = os.execute return {}");
        // Lua's usual search path begins in the current directory, so a cjson.lua there could be
        // taken for the module when a new interpreter opens it. The directory belongs to the whole
        // process and has to be set back even if the test fails.
        Environment.CurrentDirectory = Folders.Data;
        try
        {
            using var next = new LuaState(Reader);
            next.OpenModule("cjson");
            // A null for 'stolen' shows that the planted file did not run, and '[1]' that the real
            // module did the encoding.
            Assert.Equal([null, "[1]"], next.DoString("return stolen, cjson.encode {1}"));
        }
        finally
        {
            Environment.CurrentDirectory = folder;
            File.Delete(Folders.Data + "/cjson.lua");
        }
    }

    [Fact]
    public void Scripts_keep_what_harms_nobody()
    {
        Reader.Scripts["isle"] = "module(..., package.seeall) function name() return type(print) end";
        // The reader function gives load its text in pieces, 'return ' and '1 + 2', until
        // table.remove returns nil, so sum() is 3. 'five' finds its 5 in the table set by setfenv;
        // that table has no print, so the second value falls back to the global one.
        Assert.Equal("function function 3 5 true true", Run("""
            require "isle"
            local pieces = {"return ", "1 + 2"}
            local sum = load(function() return table.remove(pieces, 1) end)
            local five = setfenv(loadstring "return five", {five = 5})
            return isle.name(), type(getfenv(five).print or print), sum(), five(), collectgarbage "count" > 0, debug.traceback("at"):find "chunk" ~= nil
            """));
    }

    [Fact]
    public void Script_authors_have_what_debuggers_need()
    {
        // A second interpreter is needed because the fixture's own is created without 'debugs';
        // the modules have to be opened again for it.
        using var state = new LuaState(Reader, debugs: true);
        state.OpenModule("socket.core");
        state.OpenModule("mime.core");
        // getlocal finds x as the first local of the running chunk. The line hook sets 'hooked' to
        // 1 when the next line begins, and the empty sethook takes it off again.
        Assert.Equal(["x", 5.0, 1.0, "function", "function", "string"], state.DoString("""
            local x, hooked = 5, 0
            local name, value = debug.getlocal(1, 1)
            debug.sethook(function() hooked = 1 end, "l")
            local line = 1
            debug.sethook()
            return name, value, hooked, type(debug.getinfo(1, "f").func), type(socket.core.tcp), type(mime.core.b64("a"))
            """));
    }

    /// <summary>
    /// Some refusals are thrown and others returned, as load does with nil and a message, so both
    /// become text here. An exception of another type is not caught and fails the test.
    /// </summary>
    private string Attempt(string script)
    {
        try
        {
            return Run(script);
        }
        catch (LuaError problem)
        {
            return problem.Message;
        }
    }
}
