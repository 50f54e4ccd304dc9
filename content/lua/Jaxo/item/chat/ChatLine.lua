-- What somebody said. A press on the name answers them.

ChatLine = class()

--- Names and words come from players: nothing in them may work as a tag, but "#05" is an emoji.
function ChatLine.Marked(line) return ("<ahref=name>%s</a>  %s"):format(LuaUtil.AsTyped(line.name), LuaUtil.AsTyped(line.words)) end

function ChatLine:Show(line, answer)
  self.line = line
  self.text.text = ChatLine.Marked(line)
  LuaUtil.SetClickForHref(self.text, "name", function() answer(self.line.name) end)
end
