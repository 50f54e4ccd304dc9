/*
 * Stores words as a tree whose nodes lie in dentry and whose tables of children lie in seinfo,
 * linked by index. No two children of a node share a slot; InsertDentry keeps this by building a
 * larger table on a clash, and the replaced one stays until ResizeInfo drops it. Search walks the
 * tree from each start in the text, and Rewrite turns its hits into new text. LoadDict or loadCfg
 * comes first: without a dictionary contain gives false and the replacing methods return the text
 * unchanged, while walking or growing the tree throws.
 */
using System.Text;

namespace zub.game.wordfilter;

/// <summary>The filter over a tree of characters: each step of a search looks at one slot, however many words there are.</summary>
public sealed class WordFilter : IWordFilter
{
    public const int DM_DENTRY_NULL = -1;
    /// <summary>
    /// Stands for the root, which has no entry in dentry; its table is found through entrance
    /// instead.
    /// </summary>
    public const int DM_DENTRY_FIRST = -2;
    public const int DM_SUFENTRY_NULL = -1;
    public const int DM_LEMMA_NULL = -1;
    public const int DM_COMMON_NULL = -1;
    public const int DM_OUT_FMM = 1;
    public const int DM_OUT_ALL = 2;
    public const int DM_OUT_CONTAIN = 3;
    public const string DEFAULT_REPLACEMENT = "*";
    public const int DM_DEFAULT_SEBUFSIZE = 1024000;

    private WordFilterCfg? cfg;

    private WordFilterCfg Dictionary => cfg ?? throw new InvalidOperationException("No dictionary is loaded.");

    /// <summary>
    /// Writes one star per UTF-16 unit: with the word "ab", "xaby" becomes "x**y".
    /// </summary>
    public string replace(string str) => Rewrite(str, static (result, _) => result.Append(DEFAULT_REPLACEMENT), out _);

    public bool contain(string str) => cfg != null && Search(str, DM_OUT_CONTAIN).Count > 0;

    public void loadCfg(WordFilterCfg cfg) => this.cfg = cfg;

    public bool replaceToRed(string str, out string s)
    {
        s = Rewrite(str, static (result, character) => result.Append("<font color='#ff0000'>").Append(character).Append("</font>"), out var found);
        return found;
    }

    /// <summary>
    /// Drops the old words first. Characters are compared exactly, so upper and lower case differ.
    /// </summary>
    public void LoadDict(string[] arr)
    {
        Init();
        foreach (var word in arr) AddLemma(word, 0);
    }

    public void Init()
    {
        cfg = new WordFilterCfg();
        cfg.seinfo.Add(InitSufentry(1, DM_DENTRY_FIRST));
    }

    /// <summary>
    /// Slots start at -1 because 0 is a valid node index. The owner in backsepos lets ResizeInfo
    /// tell whether the table is still in use.
    /// </summary>
    public sufentry InitSufentry(int hashsize, int backsepos) =>
        new() { backsepos = backsepos, hashList = [.. Enumerable.Repeat(DM_DENTRY_NULL, hashsize)] };

    /// <summary>1 when the word was added, 0 when it is empty or known.</summary>
    public int AddLemma(string strTerm, int prop)
    {
        if (strTerm.Length == 0 || SeekLemma(strTerm) != DM_LEMMA_NULL) return 0;
        var node = DM_DENTRY_FIRST;
        foreach (var character in strTerm)
        {
            node = InsertDentry(node, character);
            if (node == DM_DENTRY_NULL) throw new InvalidDataException("The dictionary of the word filter is damaged.");
        }
        // The count before the Add is the index that the new lemma gets.
        Dictionary.dentry[node].lemma_pos = Dictionary.lmlist.Count;
        Dictionary.lmlist.Add(new Lemma { prop = prop, len = strTerm.Length });
        return 1;
    }

    public int SeekLemma(string term)
    {
        var node = DM_DENTRY_FIRST;
        foreach (var character in term)
        {
            node = SeekEntry(node, character);
            if (node == DM_DENTRY_NULL) return DM_LEMMA_NULL;
        }
        // An empty term never leaves the root, which has no entry to read.
        return node == DM_DENTRY_FIRST ? DM_LEMMA_NULL : Dictionary.dentry[node].lemma_pos;
    }

    public int SeekEntry(int lde, int value)
    {
        var owned = TableOf(lde);
        if (owned == DM_SUFENTRY_NULL) return DM_DENTRY_NULL;
        var table = Dictionary.seinfo[owned];
        var child = table.hashList[value % table.hashsize];
        // A slot only matches the remainder, so the character itself is compared too: in a table
        // of 3, 'a' (97) and 'd' (100) both lead to slot 1.
        return child != DM_DENTRY_NULL && Dictionary.dentry[child].value == value ? child : DM_DENTRY_NULL;
    }

    /// <summary>The child of a node for a character, made when missing; -1 when the dictionary is damaged.</summary>
    public int InsertDentry(int lastpos, int value)
    {
        var known = SeekEntry(lastpos, value);
        if (known != DM_DENTRY_NULL) return known;

        if (TableOf(lastpos) == DM_SUFENTRY_NULL && !GiveTable(lastpos, InitSufentry(1, lastpos))) return DM_DENTRY_NULL;
        var added = Dictionary.dentry.Count;
        Dictionary.dentry.Add(new dm_entry_t { value = value });

        // Looked up only now, since GiveTable may have moved the tables.
        var table = Dictionary.seinfo[TableOf(lastpos)];
        var slot = value % table.hashsize;
        if (table.hashList[slot] == DM_DENTRY_NULL)
        {
            table.hashList[slot] = added;
            return added;
        }
        // The slot is taken, so all children move to a larger table. With 'a' (97) alone in a
        // table of 1, adding 'b' (98) gives size 2, with 'a' in slot 1 and 'b' in slot 0.
        int[] children = [.. table.hashList.Where(child => child != DM_DENTRY_NULL), added];
        return GiveTable(lastpos, Spread(children, table.hashsize + 1, lastpos)) ? added : DM_DENTRY_NULL;
    }

    /// <summary>Removes the tables that were replaced; false when the dictionary is damaged.</summary>
    public bool ResizeInfo()
    {
        var tables = Dictionary.seinfo;
        var kept = 0;
        for (var i = 0; i < tables.Count; i++)
        {
            var owner = tables[i].backsepos;
            if (owner >= Dictionary.dentry.Count) return false;
            // A table is live only while its owner points back at it. Live ones move down in
            // order, and as kept never exceeds i, no unvisited table is overwritten.
            if (TableOf(owner) != i) continue;
            SetTable(owner, kept);
            tables[kept++] = tables[i];
        }
        tables.RemoveRange(kept, tables.Count - kept);
        // Raises the limit when over half of it is live, or clearing up would soon be due again.
        if (kept > Dictionary.sebufsize / 2) Dictionary.sebufsize *= 2;
        return true;
    }

    /// <summary>
    /// The words in a text: the longest at each place without overlaps (DM_OUT_FMM), all of them (DM_OUT_ALL), or
    /// just the first (DM_OUT_CONTAIN).
    /// </summary>
    public List<Lemma> Search(string inbuf, int opertype)
    {
        var hits = new List<Lemma>();
        if (opertype is not (DM_OUT_FMM or DM_OUT_ALL or DM_OUT_CONTAIN)) return hits;

        for (var start = 0; start < inbuf.Length; start++)
        {
            Lemma? longest = null;
            var node = DM_DENTRY_FIRST;
            // With the words "ab", "abc" and "bc", the text "xabcd" gives "abc" at 1 for
            // DM_OUT_FMM, "ab" and "abc" at 1 and "bc" at 2 for DM_OUT_ALL, and "ab" at 1 for
            // DM_OUT_CONTAIN.
            for (var at = start; at < inbuf.Length; at++)
            {
                node = SeekEntry(node, inbuf[at]);
                if (node == DM_DENTRY_NULL) break;
                var word = Dictionary.dentry[node].lemma_pos;
                if (word == DM_LEMMA_NULL) continue;
                longest = new Lemma { prop = Dictionary.lmlist[word].prop, len = at - start + 1, poff = start };
                if (opertype == DM_OUT_FMM) continue;
                hits.Add(longest);
                if (opertype == DM_OUT_CONTAIN) return hits;
            }
            if (opertype != DM_OUT_FMM || longest == null) continue;
            hits.Add(longest);
            // The loop's own increment adds the last step past the word.
            start += longest.len - 1;
        }
        return hits;
    }

    private string Rewrite(string text, Action<StringBuilder, char> write, out bool found)
    {
        var hits = cfg == null ? [] : Search(text, DM_OUT_FMM);
        found = hits.Count > 0;
        if (!found) return text;

        var result = new StringBuilder(text.Length);
        var end = 0;
        foreach (var hit in hits)
        {
            // Relies on hits that are in order and do not overlap, as DM_OUT_FMM gives them.
            result.Append(text, end, hit.poff - end);
            end = hit.poff + hit.len;
            for (var at = hit.poff; at < end; at++) write(result, text[at]);
        }
        return result.Append(text, end, text.Length - end).ToString();
    }

    private int TableOf(int node) => node == DM_DENTRY_FIRST ? Dictionary.entrance : Dictionary.dentry[node].suffix_pos;

    private void SetTable(int node, int table)
    {
        if (node == DM_DENTRY_FIRST) Dictionary.entrance = table;
        else Dictionary.dentry[node].suffix_pos = table;
    }

    private bool GiveTable(int node, sufentry table)
    {
        // Must run before the count is taken as the new index, because it shortens the list.
        if (Dictionary.seinfo.Count > Dictionary.sebufsize && !ResizeInfo()) return false;
        SetTable(node, Dictionary.seinfo.Count);
        Dictionary.seinfo.Add(table);
        return true;
    }

    /// <summary>The smallest table from a size upwards in which no two children share a slot.</summary>
    private sufentry Spread(int[] children, int size, int owner)
    {
        var taken = new HashSet<int>();
        // Ends because the children have different characters: at the latest, a size above the
        // largest value separates them. For 'a' (97) and 'c' (99), size 2 gives 1 twice, and size
        // 3 gives 1 and 0.
        while (!Array.TrueForAll(children, child => taken.Add(Dictionary.dentry[child].value % size)))
        {
            taken.Clear();
            size++;
        }
        var table = InitSufentry(size, owner);
        foreach (var child in children) table.hashList[Dictionary.dentry[child].value % size] = child;
        return table;
    }
}
