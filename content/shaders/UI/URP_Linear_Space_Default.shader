like UI/Default
